import type { ServerError } from "../../calendar/core/notifications/serverErrors.tsx";
import type { ModelName } from "../../calendar/server/models/models.ts";
import { isModelName, runModel } from "./models/runModel.ts";
import { PushService } from "./PushService.ts";
import { inviteAsColleague } from "./sample/inviteAsColleague.ts";
import { SampleCalendar } from "./sample/SampleCalendar.ts";

/** A request to the calendar server, wherever it came in. */
export interface PlayedRequest {
  method: string;
  /** With its query. */
  path: string;
  headers: Readonly<Record<string, string | undefined>>;
  body: unknown;
}

/** Without a status the connection is cut before anything is answered. */
export interface PlayedReply {
  status?: number;
  headers?: Record<string, string>;
  body?: unknown;
}

/** What happens to the next request for a model, in place of an ordinary answer. */
export interface Disturbance {
  /** Milliseconds before the work is done. */
  wait?: number;
  error?: ServerError | "ckey";
  /** Of HTTP: 500 for a broken server, 302 for a lost login. */
  status?: number;
  /** The work is done, and the answer is lost. */
  isCut?: boolean;
  /** The work is done, and the answer waits for this: it tells what was true before. */
  heldBy?: Promise<unknown>;
}

/** Beside the models, the journal of changes. */
type RequestName = ModelName | "journal";

/** The page of an application asks from another address. */
const allowOrigin = ({ origin }: PlayedRequest["headers"]): Record<string, string> =>
  origin
    ? { "access-control-allow-origin": origin, "access-control-allow-credentials": "true" }
    : {};

/** Plays the whole calendar server over a sample calendar of its own. */
export class PlayedServer {
  readonly calendar: SampleCalendar;
  readonly push = new PushService();
  /** Every model that was asked for, the newest last, and what was written into the journal. */
  readonly log: { name: RequestName; params: unknown }[] = [];
  private readonly disturbances = new Map<RequestName, Disturbance[]>();

  constructor(private readonly getTime: () => number = Date.now) {
    this.calendar = new SampleCalendar(getTime);
  }

  /** What testers make happen from outside. */
  readonly incidents: Readonly<Record<string, () => void>> = {
    "colleague-invites": () => {
      inviteAsColleague(this.calendar);
      this.push.announce();
    },
    "push-is-cut": () => this.push.cut(),
    "push-freezes": () => this.push.freeze(),
  };

  /** Several for one model hold for as many requests, in their order. */
  disturb(name: RequestName, disturbance: Disturbance): void {
    this.disturbances.set(name, [...(this.disturbances.get(name) ?? []), disturbance]);
  }

  /** The next request is answered when the returned function is called. */
  hold(name: RequestName, disturbance: Disturbance = {}): () => void {
    let release = () => {};
    const heldBy = new Promise<void>((resolve) => {
      release = resolve;
    });
    this.disturb(name, { ...disturbance, heldBy });
    return release;
  }

  async answer(request: PlayedRequest): Promise<PlayedReply | undefined> {
    const { method, path, headers } = request;
    const name = readName(path);
    if (!name) {
      return undefined;
    }
    if (method === "OPTIONS") {
      const wanted = headers["access-control-request-headers"] ?? "";
      return {
        status: 204,
        headers: { ...allowOrigin(headers), "access-control-allow-headers": wanted },
      };
    }
    const params = name === "do-import-ics" ? await request.body : readParams(name, request.body);
    this.log.push({ name, params });
    const { wait, error, status, isCut, heldBy } = this.disturbances.get(name)?.shift() ?? {};
    if (wait) {
      await new Promise((resolve) => setTimeout(resolve, wait));
    }
    if (status) {
      return { status, headers: status === 302 ? { location: "/login" } : {}, body: {} };
    }
    const model = error ? { error } : await this.run(name, params, headers);
    await heldBy;
    return isCut
      ? {}
      : {
          status: 200,
          headers: { "content-type": "application/json; charset=utf-8", ...allowOrigin(headers) },
          body: {
            models: [{ name, ...model }],
            reqid: `r${this.log.length}`,
            timestamp: this.getTime(),
            version: "1",
          },
        };
  }

  private async run(
    name: RequestName,
    params: unknown,
    headers: PlayedRequest["headers"],
  ): Promise<object> {
    const { calendar } = this;
    if (name === "journal") {
      return {};
    }
    if (name !== "ckey" && headers["x-zelmar-nira-ckey"] !== calendar.ckey) {
      return { error: "ckey" };
    }
    const { revision } = calendar;
    const model = await runModel(name, params, { calendar, headers });
    if (calendar.revision !== revision) {
      this.push.announce(headers["x-zelmar-nira-cid"]);
    }
    return model;
  }
}

function readName(path: string): RequestName | undefined {
  const { pathname, searchParams } = new URL(path, "http://calendar.test");
  if (pathname === "/journal") {
    return "journal";
  }
  const name = pathname === "/api/import" ? "do-import-ics" : searchParams.get("_models");
  return name && isModelName(name) ? name : undefined;
}

/** Every request names one model. */
function readParams(name: RequestName, body: unknown): unknown {
  const { models = [] } = Object(body) as { models?: { params?: unknown }[] };
  return name === "journal" ? body : (models[0]?.params ?? {});
}
