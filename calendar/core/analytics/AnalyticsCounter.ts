/*
 * Gathers counted paths in a queue and hands them to the page's counter as merged records. init
 * looks for the counter once and starts the passes: every three seconds and on pagehide, flush
 * empties the queue. sendImmediate goes round the queue and needs the counter to be there already.
 * What guard catches goes to ErrorLogger and rum.
 */
import { ErrorLogger } from "../monitoring/log/ErrorLogger.ts";
import { rum } from "../monitoring/rum.ts";
import { AppConfig } from "../runtime/appConfig.ts";
import { Environment } from "../runtime/environment.ts";
import { getVisitorId } from "../runtime/getVisitorId.ts";
import { Session } from "../runtime/session.ts";
import { type MetricPath, type MetricRecord, mergePath } from "./mergePath.ts";

const FLUSH_PERIOD = 3000;
/** Paths in one record. */
const GROUP = 15;

interface Counter {
  params(record: MetricRecord): void;
}

declare global {
  interface TallyraConstructor {
    new (options: {
      id: number | string | undefined;
      userParams: { version: string | undefined; uniqid: string };
    }): Counter;
  }
}

/** On the static page the counter's script may be missing. */
const silentCounter: Counter = { params() {} };

let queue: MetricPath[] = [];
/**
 * Shared by later calls of init. After a failed search it resolves to undefined, and the search
 * isn't repeated.
 */
let started: Promise<Counter | undefined> | undefined;
let counter: Counter | undefined;

/** Counts what users do. No failure reaches a caller. */
export const AnalyticsCounter = {
  /** Paths sent before wait for the counter. */
  init(): Promise<Counter | undefined> {
    if (!started) {
      started = findCounter().catch((error: unknown) => report("init", error));
      const pass = guard("loop", flush);
      setInterval(pass, FLUSH_PERIOD);
      window.addEventListener("pagehide", pass);
    }
    return started;
  },

  send(path: MetricPath): void {
    // Copied, since the caller may change its list before the next flush.
    guard("count", () => void queue.push([...path]), path)();
  },

  /** For what is counted just before the page closes; dropped when there is no counter yet. */
  sendImmediate(path: MetricPath): void {
    if (counter) {
      const record = toRecord([path]);
      guard("immediate", () => counter?.params(record), record)();
    } else {
      report("missed record", new Error("The counter isn't there."), path);
    }
  },
};

async function findCounter(): Promise<Counter> {
  const script = document.getElementById("tallyra-js");
  if (!window.Zq?.Tallyra) {
    if (!script) {
      if (Environment.isStaticPage) {
        return silentCounter;
      }
      throw new Error("Script missed.");
    }
    // A failed load rejects, which init turns into a report and no counter.
    await new Promise((resolve, reject) => {
      script.addEventListener("load", resolve);
      script.addEventListener("error", reject);
    });
  }
  // Read again, as the script may have set it during the wait.
  const Tallyra = window.Zq?.Tallyra;
  if (!Tallyra) {
    throw new Error("Unexpected export from script.");
  }
  // The counter's id may come with the boot data.
  counter = new Tallyra({
    id: AppConfig.tallyraCID,
    userParams: { version: Session.version, uniqid: getVisitorId() },
  });
  return counter;
}

function flush(): void {
  const paths = queue;
  // Swapped before the work, so later paths belong to the next pass.
  queue = [];
  // 32 paths give records of 15, 15 and 2; an empty queue gives none.
  for (let start = 0; start < paths.length; start += GROUP) {
    const record = toRecord(paths.slice(start, start + GROUP));
    // While the search runs, records wait on its promise. If it ends without a counter, they are
    // dropped with no further report.
    started?.then((found) => guard("missed record", () => found?.params(record), record)());
  }
}

function toRecord(paths: MetricPath[]): MetricRecord {
  const record: MetricRecord = { version: Session.version };
  for (const path of paths) {
    mergePath(record, path);
  }
  return record;
}

/**
 * Only wraps: the caller runs the result at once with a second pair of brackets, or hands it on,
 * as init does with its pass.
 */
const guard = (name: string, act: () => void, record?: unknown) => () => {
  try {
    act();
  } catch (error) {
    report(name, error, record);
  }
};

function report(name: string, error: unknown, record?: unknown): undefined {
  const extra = record === undefined ? {} : { record: JSON.stringify(record) };
  // Object() lets a thrown string or null be read like an Error; having no message, it is reported
  // as the value itself.
  const { message = error, stack }: { message?: unknown; stack?: string } = Object(error);
  ErrorLogger.error("tallyra", { name, message, stack, ...extra });
  rum.logError({ type: "tallyra", level: rum.ERROR_LEVEL.ERROR, additional: extra }, error);
}
