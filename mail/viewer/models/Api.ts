/*
 * Sends one request to the mail server and gives back its parsed JSON, trying again after a
 * failure. The four verb methods only arrange their arguments; `request` merges headers and body
 * with what the host adds, then loops over `fetch` with a growing wait in between. An instance
 * keeps no state between calls, so requests can overlap.
 */
import type { TransportConfig } from "../types.ts";
import { DEFAULT_RETRY_OPTIONS, getBackoff, type RetryOptions, wait } from "./backoff.ts";

type Headers = Record<string, string>;
type Body = Record<string, unknown> | FormData;

/** Whatever else the platform's request takes passes through. */
export interface RequestOptions extends Omit<RequestInit, "headers" | "body" | "method" | "cache"> {
  maxAttempts?: number;
  headers?: Headers;
  body?: Body;
  /** Leaves the content type to the platform. */
  autoContentType?: boolean;
}

/**
 * Thrown before the body is read, so whoever catches it can still read the reply.
 */
export class ResponseError extends Error {
  constructor(readonly response: Response) {
    super(`The mail server answered with status ${response.status}`);
  }
}

/** JSON over HTTP, with the user's cookies and several attempts. */
export class Api {
  constructor(
    private readonly baseUri: string,
    private readonly config?: TransportConfig["apiConfig"],
    private readonly logger?: TransportConfig["logger"],
    private readonly retryOptions: RetryOptions = DEFAULT_RETRY_OPTIONS,
  ) {}

  get(url: string, options?: RequestOptions): Promise<unknown> {
    return this.request("GET", url, options);
  }

  delete(url: string, options?: RequestOptions): Promise<unknown> {
    return this.request("DELETE", url, options);
  }

  post(url: string, body: Body, options?: RequestOptions): Promise<unknown> {
    // `options` is spread last, so a `body` in it would replace the argument.
    return this.request("POST", url, { body, ...options });
  }

  put(url: string, body: Body, options?: RequestOptions): Promise<unknown> {
    return this.request("PUT", url, { body, ...options });
  }

  /** Every failure is tried again alike; the last one is logged and given to the caller. */
  async request(method: string, url: string, options: RequestOptions = {}): Promise<unknown> {
    // These two steer this class alone and are kept out of what `fetch` receives.
    const { maxAttempts, autoContentType: _, ...passedOn } = options;
    const attempts = maxAttempts || this.retryOptions.maxAttempts;
    // The order decides who wins: callers may override `mode` and `credentials`, but not `cache`
    // or `method`. The object is built once and sent again on each attempt, which works because
    // text and form data can be reused.
    const request: RequestInit = {
      mode: "cors",
      credentials: "include",
      ...passedOn,
      headers: this.getHeaders(options),
      body: this.getBody(options),
      cache: "no-cache",
      method,
    };
    for (let attempt = 1; attempt <= attempts; attempt += 1) {
      try {
        const response = await fetch(this.baseUri + url, request);
        // `fetch` resolves for a status such as 503 too; without this throw it would not be
        // retried.
        if (!response.ok) {
          throw new ResponseError(response);
        }
        // The `await` keeps a broken JSON reply inside the `try`; a bare return would skip the
        // retry.
        return await response.json();
      } catch (error) {
        if (attempt === attempts) {
          this.logger?.logError(error);
          throw error;
        }
      }
      await wait(getBackoff(attempt - 1, this.retryOptions));
    }
    // Reached without any attempt when `maxAttempts` is negative; the reason is then `undefined`
    // and nothing is logged.
    return Promise.reject();
  }

  private getHeaders({ headers, autoContentType }: RequestOptions): Headers {
    const all: Headers = {
      Accept: "application/json",
      ...this.config?.getAdditionalHeaders?.(),
      ...headers,
    };
    return autoContentType || "Content-Type" in all
      ? all
      : { ...all, "Content-Type": "application/json" };
  }

  private getBody({ body }: RequestOptions): string | FormData | null {
    if (!body) {
      return null;
    }
    // Form data goes out as it is, without the host's additional fields.
    return body instanceof FormData
      ? body
      : JSON.stringify({ ...this.config?.getAdditionalBodyFields?.(), ...body });
  }
}
