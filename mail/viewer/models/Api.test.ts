/*
 * Checks how `Api` retries, merges and reports, against a stubbed `fetch` that records each
 * request. Timers are fake, so the waits between attempts pass only when a test runs them; a test
 * that awaited a retried result first would hang. The real timers and globals come back after each
 * test.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Api, ResponseError } from "./Api.ts";
import { DEFAULT_RETRY_OPTIONS, getBackoff } from "./backoff.ts";
import { fakeServer } from "./fakeServer.fixture.ts";

const refuse = () => new Response("busy", { status: 503 });
const SERVER = "https://mail.example.com/models";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

// 0 is falsy and falls back to the default of 3, just like `undefined`. -1 is truthy, so the loop
// never starts: nothing is sent or logged, and the promise rejects with `undefined`.
test.each([
  [undefined, 3],
  [0, 3],
  [1, 1],
  [-1, 0],
])(
  "with maxAttempts %s a request that always fails is sent %s times",
  async (maxAttempts, sent) => {
    const requests = fakeServer(refuse);
    const logger = { logError: vi.fn() };
    // The `catch` is attached before the timers run; otherwise the rejection would occur with no
    // handler in place.
    const failure = new Api(SERVER, {}, logger)
      .get("?a", maxAttempts === undefined ? {} : { maxAttempts })
      .catch((error) => error);
    await vi.runAllTimersAsync();
    expect(requests).toHaveLength(sent);
    if (sent > 0) {
      expect(await failure).toBeInstanceOf(ResponseError);
      expect(logger.logError.mock.calls).toEqual([[await failure]]);
    } else {
      expect(await failure).toBeUndefined();
    }
  },
);

test("a network failure, a bad status and a broken reply are tried again alike", async () => {
  const replies = [
    () => Promise.reject(new TypeError("offline")),
    () => new Response("no JSON"),
    () => Response.json({ fine: true }),
  ];
  // The fixture records a request before it asks for the answer, so the length is already 1 on the
  // first call and picks index 0.
  const requests = fakeServer(() => replies[requests.length - 1]?.() ?? refuse());
  const result = new Api(SERVER).post("?a", { text: "hello" });
  await vi.runAllTimersAsync();
  expect(await result).toEqual({ fine: true });
  expect(requests.map(({ url, body }) => [url, body])).toEqual(
    Array(3).fill([`${SERVER}?a`, { text: "hello" }]),
  );
});

test("the waits double, spread by a tenth and end at the longest one", () => {
  const waits = (random: number) => {
    vi.spyOn(Math, "random").mockReturnValue(random);
    return [0, 1, 2, 3].map((n) => getBackoff(n, DEFAULT_RETRY_OPTIONS));
  };
  // Random 0 gives the factor 0.9: 90, 180, 360, then 720 cut to 500.
  expect(waits(0)).toEqual([90, 180, 360, 500]);
  // Random 0.999 gives 1.0998, so 109.98 is floored to 109 and 879 is cut to 500.
  expect(waits(0.999)).toEqual([109, 219, 439, 500]);
  vi.restoreAllMocks();
});

test("headers and body fields of the host lie under those of the request", async () => {
  const requests = fakeServer(() => Response.json({}));
  const api = new Api(SERVER, {
    getAdditionalHeaders: () => ({ "X-Client": "host", Accept: "text/json" }),
    getAdditionalBodyFields: () => ({ client: "host", text: "host" }),
  });
  await api.put("?a", { text: "own" }, { headers: { "X-Client": "own" } });
  await api.put("?a", { text: "own" }, { headers: { "Content-Type": "text/plain" } });
  // For form data the platform must write the content type itself, because only it knows the
  // boundary between the parts.
  await api.post("?a", new FormData(), { autoContentType: true });
  await api.delete("?a");
  expect(requests[0]?.headers).toEqual({
    accept: "text/json",
    "content-type": "application/json",
    "x-client": "own",
  });
  expect(requests[0]?.body).toEqual({ client: "host", text: "own" });
  expect(requests[0]?.options).toMatchObject({
    mode: "cors",
    credentials: "include",
    cache: "no-cache",
    method: "PUT",
  });
  expect(requests[1]?.headers["content-type"]).toBe("text/plain");
  expect(requests[2]?.headers["content-type"]).toBeUndefined();
  expect(requests[2]?.body).toBeInstanceOf(FormData);
  expect(requests[3]?.body).toBeNull();
});
