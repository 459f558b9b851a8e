import { delay } from "es-toolkit";
import { BridgeManager } from "../../core/bridge/BridgeManager.ts";
import { requestTokenUpdate } from "../../core/bridge/messages.ts";
import { ErrorLogger } from "../../core/monitoring/log/ErrorLogger.ts";
import { rum } from "../../core/monitoring/rum.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { API_HEADER_PARAMS_PREFIX } from "../../core/runtime/constants.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Session } from "../../core/runtime/session.ts";
import { getBackoff } from "./backoff.ts";
import { renewLoginCookies } from "./renewLoginCookies.ts";

export interface RequestOptions {
  body?: object | undefined;
  headers?: Record<string, string>;
  /** How often to try, unless the server has answered: three times unless given. */
  attempts?: number;
  /** Lets the request outlive the page. */
  keepalive?: boolean;
  /** The repeat of a call after the host has handed over a new token: there is only one. */
  tokenUpdated?: boolean;
}

/** Stands for a reply that leads elsewhere; the redirect is never followed. */
export interface Redirect {
  status: 302;
  type: "redirect";
}

const BACKOFF = { min: 100, max: 500, factor: 2, jitter: 0.1 };
/** Milliseconds after which a host that hands over no token is given up. */
const TOKEN_TIMEOUT = 30_000;
/** Milliseconds after which an answer that hasn't begun is given up. */
const ANSWER_TIMEOUT = 30_000;
/** The last of them: a page that was asleep hears first of what came meanwhile. */
const AWAKE_TIME = 1000;

/** The server stays silent: another try would only make the wait longer. */
class NoAnswerError extends Error {
  override message = "The server gave no answer";
}

/** The one way in which the calendar talks to its servers. */
export class HttpClient {
  protected ckey = Session.ckey;

  constructor(private readonly baseUri: string) {}

  post(path: string, body?: object, options: RequestOptions = {}): Promise<unknown> {
    return this.request("POST", path, { body, ...options });
  }

  async request(method: string, path: string, options: RequestOptions = {}): Promise<unknown> {
    const { attempts = 3, keepalive = false } = options;
    const init: RequestInit = {
      mode: "cors",
      credentials: "include",
      keepalive,
      headers: this.getHeaders(options),
      body: getBody(options),
      cache: "no-cache",
      redirect: "manual",
      method,
    };
    for (let failures = 0; ; failures++) {
      const reply = await this.attempt(path, init).catch((error: Error) => error);
      if (!(reply instanceof Error)) {
        return reply.type === "opaqueredirect"
          ? ({ status: 302, type: "redirect" } satisfies Redirect)
          : readBody(reply);
      }
      ErrorLogger.error("request", { message: reply.message });
      rum.logError({ type: "request", level: rum.ERROR_LEVEL.ERROR }, reply);
      if (failures + 1 >= attempts || reply instanceof NoAnswerError) {
        throw reply;
      }
      await delay(getBackoff(failures, BACKOFF));
    }
  }

  /** Repeats a call once the host has handed over a fresh token. */
  protected async retryWithUpdatedToken<Result>(repeat: () => Promise<Result>): Promise<Result> {
    await updateToken();
    return repeat();
  }

  private async attempt(path: string, init: RequestInit): Promise<Response> {
    const address = this.baseUri + path;
    // Files may take long to send.
    const reply = await (init.body instanceof FormData
      ? fetch(address, init)
      : fetchInTime(address, init));
    if (reply.ok || reply.type === "opaqueredirect") {
      return reply;
    }
    throw new Error(reply.statusText);
  }

  /** The last ones can't be replaced by a caller's. */
  private getHeaders({ headers, body }: RequestOptions): Record<string, string> {
    const token =
      Environment.isMobileApp || Environment.isDesktopApp ? BridgeManager.getToken() : undefined;
    return omitMissing({
      accept: "application/json",
      [`${API_HEADER_PARAMS_PREFIX}uid`]: Session.uid,
      [`${API_HEADER_PARAMS_PREFIX}locale`]: Session.locale,
      [`${API_HEADER_PARAMS_PREFIX}cid`]: Session.connectionId,
      ...lowerCaseNames(headers),
      ...omitMissing({
        [`${API_HEADER_PARAMS_PREFIX}ckey`]: this.ckey,
        [`${API_HEADER_PARAMS_PREFIX}timezone`]: AppConfig.date.timezoneId,
        authorization: token && `OAuth ${token}`,
        "content-type": body && !(body instanceof FormData) ? "application/json" : undefined,
      }),
    });
  }
}

/** What is given up is taken back, where the browser can: it could still be sent, minutes later. */
function fetchInTime(address: string, init: RequestInit): Promise<Response> {
  const request = typeof AbortController === "function" ? new AbortController() : undefined;
  return new Promise<Response>((resolve, reject) => {
    const giveUp = () => {
      reject(new NoAnswerError());
      request?.abort();
    };
    let timer = setTimeout(() => {
      timer = setTimeout(giveUp, AWAKE_TIME);
    }, ANSWER_TIMEOUT - AWAKE_TIME);
    fetch(address, { ...init, signal: request?.signal ?? null })
      .finally(() => clearTimeout(timer))
      .then(resolve, reject);
  });
}

function getBody({ body }: RequestOptions): FormData | string | null {
  return body instanceof FormData ? body : body ? JSON.stringify(body) : null;
}

function omitMissing(record: Record<string, string | undefined>): Record<string, string> {
  const present: Record<string, string> = {};
  for (const [name, value] of Object.entries(record)) {
    if (value) {
      present[name] = value;
    }
  }
  return present;
}

/** Two spellings of one header would both be sent. */
const lowerCaseNames = (headers: Record<string, string> = {}) =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]));

async function readBody(reply: Response): Promise<unknown> {
  const [type] =
    reply.headers
      .get("content-type")
      ?.toLowerCase()
      .match(/[a-z]+\/[a-z]+/) ?? [];
  if (type === "text/plain") {
    return reply.text();
  }
  const value: unknown = await reply.json();
  const { cookieRenew } = Object(value) as { cookieRenew?: unknown };
  if (cookieRenew === true && !Environment.isStaticPageInMobileApp) {
    renewLoginCookies();
  }
  return value;
}

/** Rejects when the host stays silent: what waits for the token would wait for ever. */
function updateToken(): Promise<void> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error("The host gave no new token")), TOKEN_TIMEOUT);
    requestTokenUpdate(() => {
      clearTimeout(timer);
      resolve();
    });
  });
}
