/*
 * Runs HttpClient on fake timers against a stubbed window, document and fetch. A test calls load()
 * for a fresh client and fills the replies before it posts; each fetch takes the next reply and
 * records its init in sent. Moving the clock by hand then shows when the client tries again, gives
 * up or removes a frame.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";

const json = (value: unknown) => Response.json(value);
/**
 * Not ok, so the client throws; the status text becomes the message of its error.
 */
const failure = () => new Response("", { status: 500, statusText: "Broken" });
/** As a browser hands back what it must not follow; only it can make one. */
const redirect = () => Object.defineProperty(Response.error(), "type", { value: "opaqueredirect" });

/**
 * Not emptied between tests: each one assigns its own list, in the order of the attempts.
 */
let replies: (Response | Promise<Response>)[];
let sent: RequestInit[];
const frames: object[] = [];

/**
 * The modules are reset so that they are evaluated again under this window, and module state such
 * as the open flag of the cookie frame starts anew. ErrorLogger is imported after the reset too,
 * or the spy would sit on another copy than the client's.
 */
async function load(environment: object = {}, session: object = {}) {
  vi.resetModules();
  vi.stubGlobal("window", {
    location: new URL("https://calendar.test/week"),
    Nira: {
      environment,
      session: { uid: "7", locale: "en", connectionId: "c-1", ckey: "key", ...session },
      config: { date: { timezoneId: "Europe/Berlin" } },
    },
  });
  const { HttpClient } = await import("./HttpClient.ts");
  const { ErrorLogger } = await import("../../core/monitoring/log/ErrorLogger.ts");
  const log = vi.spyOn(ErrorLogger, "error").mockReturnValue();
  return { client: new HttpClient("https://calendar.test/api"), log };
}

/**
 * Looks at the first request only. Headers lowers the names and would join two spellings of one
 * name into a single value, which the comparisons would reveal.
 */
const getHeaders = () => Object.fromEntries(new Headers(sent[0]?.headers));

beforeEach(() => {
  vi.useFakeTimers();
  sent = [];
  frames.length = 0;
  // The stub ignores the abort signal, so a silent request is rejected by the client's own timer
  // and not by fetch.
  vi.stubGlobal("fetch", async (_: string, init: RequestInit) => {
    sent.push(init);
    return replies.shift();
  });
  vi.stubGlobal("document", {
    // Removing takes the last frame, whichever asked; that is enough while one is open at a time.
    createElement: () => ({ remove: () => frames.pop() }),
    body: { append: (frame: object) => frames.push(frame) },
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

// With a jitter of 0.1 the first wait is 90 to 110 ms and the second 180 to 220. The second
// attempt thus falls between the checks at 80 and 120 ms, and the third, due from 270 to 330,
// before the clock reaches 350.
it("tries three times, with longer waits in between, and tells of each failure", async () => {
  const { client, log } = await load();
  replies = [failure(), failure(), json("late")];
  const answer = client.post("/models");
  await vi.advanceTimersByTimeAsync(80);
  expect(sent).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(40);
  expect(sent).toHaveLength(2);
  await vi.advanceTimersByTimeAsync(150);
  expect(sent).toHaveLength(2);
  await vi.advanceTimersByTimeAsync(80);
  expect(await answer).toBe("late");
  expect(log.mock.calls).toEqual(Array(2).fill(["request", { message: "Broken" }]));

  replies = [failure(), failure(), failure()];
  // The expectation is attached before the clock moves, so that the rejection finds a handler. The
  // two longest waits add up to 330 ms, within the 400; no wait follows the third failure.
  const refused = expect(client.post("/models")).rejects.toThrow("Broken");
  await vi.advanceTimersByTimeAsync(400);
  await refused;
});

// No timer is moved here, so a second attempt would leave the test hanging. The redirect isn't ok
// either and passes by its type alone; of the content type only the part before the parameters
// counts.
it.each([
  ["a redirect is an answer of its own", redirect(), { status: 302, type: "redirect" }],
  ["null is an answer", json(null), null],
  ["text stays text", new Response("5", { headers: { "content-type": "text/plain; a=b" } }), "5"],
  ["all else is JSON", new Response("5", { headers: { "content-type": "text/html" } }), 5],
])("%s, after one attempt", async (_, reply, value) => {
  const { client, log } = await load();
  replies = [reply];
  expect(await client.post("/models")).toEqual(value);
  expect(log).not.toHaveBeenCalled();
});

// The body is read outside the catch that leads to another try, so the error reaches the caller
// unlogged.
it("gives up an answer that can't be read", async () => {
  const { client, log } = await load();
  replies = [new Response("<p>", { headers: { "content-type": "text/html" } })];
  await expect(client.post("/models")).rejects.toThrow(SyntaxError);
  expect([sent.length, log.mock.calls.length]).toEqual([1, 0]);
});

// The limit is made of two timers, 29,000 and 1,000 ms: at 29,900 the second is running, at 30,000
// it rejects and aborts. A form goes through plain fetch without a timer.
it("gives up an answer that doesn't begin, after one attempt, and takes the request back", async () => {
  const { client, log } = await load();
  const silence = new Promise<Response>(() => {});
  replies = [silence, silence];
  const refused = expect(client.post("/models")).rejects.toThrow("The server gave no answer");
  // Given for both outcomes: no call means that the import is still waiting.
  const isImported = vi.fn();
  client.post("/import", new FormData()).then(isImported, isImported);
  await vi.advanceTimersByTimeAsync(29_900);
  expect([sent[0]?.signal?.aborted, log.mock.calls.length]).toEqual([false, 0]);
  await vi.advanceTimersByTimeAsync(100);
  await refused;
  expect([sent[0]?.signal?.aborted, log.mock.calls.length]).toEqual([true, 1]);
  // Files may take longer.
  await vi.advanceTimersByTimeAsync(300_000);
  expect([sent.length, isImported.mock.calls.length]).toEqual([2, 0]);
});

// The first timer fires before the answer begins, and the answer arrives within the second one,
// which it clears. From then on nothing limits the body, which ends a minute later.
it("takes an answer that came while the page was asleep, and one that goes on for long", async () => {
  const { client } = await load();
  let begin = (_: Response) => {};
  replies = [
    new Promise((resolve) => {
      begin = resolve;
    }),
  ];
  const answer = client.post("/models");
  // All that was due meanwhile runs first.
  vi.advanceTimersToNextTimer();
  const { readable, writable } = new TransformStream<Uint8Array, Uint8Array>();
  begin(new Response(readable));
  const body = writable.getWriter();
  await vi.advanceTimersByTimeAsync(60_000);
  body.write(new TextEncoder().encode('"late"'));
  body.close();
  expect([await answer, sent[0]?.signal?.aborted]).toEqual(["late", false]);
});

// The caller's Accept wins because it is spread after the default, and its key loses because the
// client's own comes later still. The exact comparison also shows that a token isn't sent outside
// the host's applications.
it("lets callers replace what identifies the page, but not its key", async () => {
  const { client } = await load({}, { OAuthToken: "secret" });
  replies = [json({})];
  const headers = { Accept: "text/plain", "X-Zelmar-Nira-Ckey": "other", "x-own": "1" };
  await client.post("/models", { a: 1 }, { headers });
  expect(sent[0]).toMatchObject({ body: '{"a":1}', cache: "no-cache", redirect: "manual" });
  expect(getHeaders()).toEqual({
    accept: "text/plain",
    "content-type": "application/json",
    "x-own": "1",
    "x-zelmar-nira-cid": "c-1",
    "x-zelmar-nira-ckey": "key",
    "x-zelmar-nira-locale": "en",
    "x-zelmar-nira-timezone": "Europe/Berlin",
    "x-zelmar-nira-uid": "7",
  });
});

// The content type must stay out: the browser writes it itself, with the boundary that separates
// the form's parts.
it("sends the host's token from its applications, and a form as it is", async () => {
  const { client } = await load({ appType: "macos" }, { OAuthToken: "secret" });
  replies = [json({})];
  const form = new FormData();
  await client.post("/import", form);
  expect(sent[0]?.body).toBe(form);
  expect(getHeaders()).toMatchObject({ authorization: "OAuth secret" });
  expect(getHeaders()).not.toHaveProperty("content-type");
});

// The second stale answer finds the frame open and adds none. After 60,000 ms the frame is gone,
// and the third answer opens another.
it("renews the login's cookies in one frame at a time, but not in the mobile application", async () => {
  const stale = () => json({ cookieRenew: true });
  const { client } = await load();
  replies = [stale(), stale(), stale()];
  await client.post("/models");
  await client.post("/models");
  expect(frames).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(frames).toHaveLength(0);
  await client.post("/models");
  expect(frames).toHaveLength(1);

  // The list is emptied by hand since the last frame is still in it. The new load has its own open
  // flag, so only the environment can keep the frame away.
  frames.length = 0;
  const { client: inApp } = await load({ isStaticPage: true, isMobileApp: true });
  replies = [stale()];
  await inApp.post("/models");
  expect(frames).toHaveLength(0);
});
