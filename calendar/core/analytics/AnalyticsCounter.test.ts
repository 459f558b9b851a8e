/*
 * Checks the counter through its public methods. A fake Tallyra notes its options and records, and
 * each test calls load for fresh modules with a stubbed window, document and ErrorLogger. The
 * queue and the found counter live at module level, so without fresh modules one test would see
 * another's. Timers are fake, and the flush is reached by advancing them.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";

const records: unknown[] = [];
const made: unknown[] = [];

class Tallyra {
  constructor(options: unknown) {
    made.push(options);
  }
  params(record: unknown) {
    records.push(record);
  }
}

async function load(view: object, script?: EventTarget) {
  vi.resetModules();
  vi.stubGlobal("window", Object.assign(new EventTarget(), { location: {} }, view));
  vi.stubGlobal("document", { cookie: "a=1; visitorid=77x", getElementById: () => script });
  // Imported after the reset and before the counter, so that the counter gets this same logger and
  // the spy sees its reports.
  const { ErrorLogger } = await import("../monitoring/log/ErrorLogger.ts");
  const report = vi.spyOn(ErrorLogger, "error").mockReturnValue();
  const { AnalyticsCounter } = await import("./AnalyticsCounter.ts");
  const reports = () => report.mock.calls.map(([type, fields]) => `${type} ${Object(fields).name}`);
  return { counter: AnalyticsCounter, reports };
}

beforeEach(() => {
  records.length = 0;
  made.length = 0;
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test("paths travel in records of fifteen; numbers add up, texts gather, and callers keep their lists", async () => {
  const nira = { config: { tallyraCID: 5 }, session: { version: "v" } };
  const { counter } = await load({ Nira: nira, Zq: { Tallyra } });
  const path = ["Header", "click", 1];
  for (let each = 0; each < 14; each++) {
    counter.send(path);
  }
  // The queue holds copies, so this mustn't show in any record.
  path.push("changed later");
  counter.send(["Header", "view", "day"]);
  counter.send(["Header", "view", "week"]);
  counter.send(["Header", "view", "month"]);
  expect(counter.init()).toBe(counter.init());
  await vi.advanceTimersByTimeAsync(3000);
  expect(made).toEqual([{ id: 5, userParams: { version: "v", uniqid: "77" } }]);
  // Fourteen clicks of 1 add up to 14, and "day" is the fifteenth path. "week" and "month" open
  // the second record and gather in a list.
  expect(records).toEqual([
    { version: "v", Header: { click: 14, view: "day" } },
    { version: "v", Header: { view: ["week", "month"] } },
  ]);
});

test("what was counted just before the page closes isn't lost", async () => {
  const { counter } = await load({ Zq: { Tallyra } });
  await counter.init();
  counter.send(["Header", "click", 1]);
  window.dispatchEvent(new Event("pagehide"));
  // The flush hands records over in a promise callback, which runs only after the event has been
  // dispatched.
  await Promise.resolve();
  expect(records).toEqual([{ version: undefined, Header: { click: 1 } }]);
});

test("a name that holds a value and a record becomes a list of both", async () => {
  const { counter } = await load({ Zq: { Tallyra } });
  await counter.init();
  counter.send(["a", "b"]);
  counter.send(["a", "b", "c", 1]);
  counter.send(["a", "b", "c", 1]);
  // Plain objects inherit this name, yet it must count as absent until the record has its own.
  counter.send(["constructor", 1]);
  await vi.advanceTimersByTimeAsync(3000);
  // "b" is a plain value first, so the next path puts a record beside it. The third finds a list
  // and adds another record, which is why the two ones don't add up.
  expect(records).toEqual([
    { version: undefined, a: ["b", { b: { c: 1 } }, { b: { c: 1 } }], constructor: 1 },
  ]);
});

test("the counter's script may still be loading", async () => {
  const script = new EventTarget();
  const view: { Zq?: object } = {};
  const { counter, reports } = await load(view, script);
  counter.init();
  // The search still waits for the script, so this path is reported as missed and isn't kept for
  // later.
  counter.sendImmediate(["early", 1]);
  Object.assign(window, { Zq: { Tallyra } });
  script.dispatchEvent(new Event("load"));
  await counter.init();
  counter.sendImmediate(["late", 1]);
  expect(records).toEqual([{ version: undefined, late: 1 }]);
  expect(reports()).toEqual(["tallyra missed record"]);
});

test.each([
  ["elsewhere its absence is reported", {}, ["tallyra init", "tallyra missed record"]],
  ["the static page does without it", { isStaticPage: true }, ["tallyra missed record"]],
])("no counter on the page: %s, and nothing fails", async (_, environment, expected) => {
  const { counter, reports } = await load({ Nira: { environment } });
  await counter.init();
  counter.send(["a", 1]);
  // Reports a miss in both cases: the silent counter is returned by the search but not stored in
  // the module's counter.
  counter.sendImmediate(["a", 1]);
  await vi.advanceTimersByTimeAsync(3000);
  expect(reports()).toEqual(expected);
});
