import type { ServerError } from "../../calendar/core/notifications/serverErrors.tsx";
import type { ModelName } from "../../calendar/server/models/models.ts";
import { isModelName, runModel } from "./models/runModel.ts";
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
}

const JSON_HEADERS = { "content-type": "application/json; charset=utf-8" };

/** Plays the whole calendar server over a sample calendar of its own. */
export class PlayedServer {
  readonly calendar: SampleCalendar;
  /** Every model that was asked for, the newest last. */
  readonly log: { name: string; params: unknown }[] = [];
  private readonly disturbances = new Map<ModelName, Disturbance[]>();

  constructor(private readonly getTime: () => number = Date.now) {
    this.calendar = new SampleCalendar(getTime);
  }

  /** Several for one model hold for as many requests, in their order. */
  disturb(name: ModelName, disturbance: Disturbance): void {
    this.disturbances.set(name, [...(this.disturbances.get(name) ?? []), disturbance]);
  }

  async answer({ path, headers, body }: PlayedRequest): Promise<PlayedReply | undefined> {
    const { pathname, searchParams } = new URL(path, "http://calendar.test");
    const name = pathname === "/api/import" ? "do-import-ics" : searchParams.get("_models");
    if (!name || !isModelName(name)) {
      return undefined;
    }
    const params = name === "do-import-ics" ? await body : readParams(body);
    this.log.push({ name, params });
    const { wait, error, status, isCut } = this.disturbances.get(name)?.shift() ?? {};
    if (wait) {
      await new Promise((resolve) => setTimeout(resolve, wait));
    }
    if (status) {
      return { status, headers: status === 302 ? { location: "/login" } : {}, body: {} };
    }
    const model = error
      ? { error }
      : await runModel(name, params, { calendar: this.calendar, headers });
    return isCut
      ? {}
      : {
          status: 200,
          headers: JSON_HEADERS,
          body: {
            models: [{ name, ...model }],
            reqid: `r${this.log.length}`,
            timestamp: this.getTime(),
            version: "1",
          },
        };
  }
}

/** Every request names one model. */
function readParams(body: unknown): unknown {
  const { models = [] } = Object(body) as { models?: { params?: unknown }[] };
  return models[0]?.params ?? {};
}
