/*
 * Runs the error counter, its check for external errors and the delivery against a test window,
 * and reads the lines that get posted. The start helper wires these parts together and returns
 * functions that raise window events and collect what was sent. The clock is faked, so time stamps
 * are exact and a test moves time on before it reads the posts. Window and clock are global and
 * are restored after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { defineDelivery } from "../delivery.ts";
import { defineRum, readSetting } from "../rumInterface.ts";
import { openWindow, readLines } from "../testWindow.fixture.ts";
import { defineErrorCounter } from "./errorCounter.ts";
import { defineExternalErrors } from "./externalErrors.ts";
import type { ErrorSettings, NormalizedError } from "./types.ts";
import { calendarVariant, curtainVariant } from "./variants.ts";

// The expected lines contain this moment as their time stamp.
beforeEach(() => void vi.useFakeTimers({ now: 1_700_000_000_000 }));
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

function start(
  settings: Partial<ErrorSettings> = {},
  variant = curtainVariant(),
  parts: Record<string, unknown> = {},
) {
  const { view, posts } = openWindow(parts);
  const rum = defineRum();
  // Looks the settings up at each call, since updateErrors replaces the whole settings object.
  rum.getSetting = (name) => readSetting(rum._errorSettings ?? {}, name);
  const counter = defineErrorCounter(rum, variant);
  defineExternalErrors(rum);
  defineDelivery(rum);
  counter.initErrors({ unhandledRejection: true, ...settings });

  const dispatch = (type: string, fields: object) =>
    view.dispatchEvent(Object.assign(new Event(type), fields));
  return {
    counter,
    fail: (message: string, fields = {}) => dispatch("error", { message, ...fields }),
    reject: (reason: unknown) => dispatch("unhandledrejection", { reason }),
    /** Lines that have left by now. */
    sent() {
      // Delivery runs on a timer, so time has to pass first. The splice empties the list, so that
      // a second call returns just what came after the first.
      vi.advanceTimersByTime(15);
      return posts.splice(0).flatMap(({ body }) => readLines(body));
    },
    posts,
  };
}

test("a line names its path and every variable in a fixed order", () => {
  const { counter, posts } = start({
    reqid: "r1",
    slots: ["x", "y"],
    env: "testing",
    project: "tarnvel",
    platform: "app",
    experiments: ["a", "b"],
    version: "1.2",
    region: "ru",
    dc: "dc",
    zelmaruid: "z",
    referrer: () => "from",
    additional: { shared: true },
    blocker: false,
    host: "h",
    loggedin: true,
    initTimestamp: 1_699_999_999_999,
  });
  const fields: NormalizedError = {
    file: "a.js",
    line: 0,
    col: 7,
    block: "grid",
    method: "load",
    page: "day",
    service: "calendar",
    level: "warn",
    source: "s",
    sourceMethod: "m",
    coordinates_gp: "1:2",
    type: "network",
    additional: { own: 1 },
  };
  // The fields have no message or stack, so both come from the error object.
  counter.logError(fields, Object.assign(new Error("a*b, c"), { stack: "at a" }));
  vi.advanceTimersByTime(15);
  expect(posts[0]?.body).toBe(
    "/reqid=r1/path=690.2354/slots=x;y/vars=-stack=at%20a,-url=a.js,-line=0,-col=7,-block=grid," +
      "-method=load,-msg=a%2Ab%2C%20c,-env=testing,-project=tarnvel,-service=calendar,-page=day," +
      "-platform=app,-level=warn,-experiments=a%3Bb,-version=1.2,-region=ru,-dc=dc,-zelmaruid=z," +
      "-coordinates_gp=1%3A2,-referrer=from,-source=s,-sourceMethod=m,-type=network," +
      "-additional=%7B%22shared%22%3Atrue%2C%22own%22%3A1%7D,-adb=0,-ua=UA,-silent=no," +
      "-ts=1700000000000,-host=h,-loggedin=true,-init-ts=1699999999999/cts=1700000000000/*",
  );
});

test.each([
  ["calendar", calendarVariant, { "-additional": "{}" }],
  [
    "curtain",
    curtainVariant(),
    { "-referrer": "https://page.test/a", "-init-ts": "1700000000000" },
  ],
])("the %s's copy adds these to a bare report", (_, variant, added) => {
  // The table is built before the clock is faked, so the curtain's initTimestamp would be the real
  // time; this sets it to the faked one.
  const settings = variant === calendarVariant ? {} : { initTimestamp: Date.now() };
  const { fail, sent } = start(settings, variant);
  fail("oops");
  const common = { "-msg": "oops", "-project": "unknown", "-ua": "UA", "-silent": "no" };
  expect(sent()[0]?.vars).toEqual({ ...common, "-ts": "1700000000000", ...added });
});

// A lone half would make encodeURIComponent throw, so it arrives as U+FFFD, while a whole pair
// stays as it is.
test.each([
  ["whole", "cat \u{1F431}", "cat \u{1F431}"],
  ["cut behind its first half", "cat \uD83D", "cat \uFFFD"],
  ["cut before its second half", "\uDC31 cat", "\uFFFD cat"],
])("a text with a surrogate pair %s is sent", (_, message, received) => {
  const { fail, sent } = start();
  fail(message);
  expect(sent()[0]?.vars["-msg"]).toBe(received);
});

const EXTENSION = "chrome-extension://abc/a.js";

// The numbers after the tilde are places in the pattern lists of externalErrors.ts, counted from
// 0, so inserting a pattern there shifts them. "ucapi: NS_ERROR" matches the message patterns 3
// and 10 and gives "message~3_10".
test.each([
  ["Script error", {}, "690.2609", undefined],
  ["Script error.", {}, "690.2609", undefined],
  ["Script errors", {}, "690.2361", undefined],
  ["blocked by Content Security Policy", {}, "690.2854", "message~1"],
  ["x", { filename: EXTENSION, error: { stack: `at ${EXTENSION}` } }, "690.2854", "url~3;stack~0"],
  ["ucapi: NS_ERROR", {}, "690.2854", "message~3_10"],
  ["Uncaught TypeError: undefined is not a function", {}, "690.2854", "message~12"],
  ["undefined is not a function of time", {}, "690.2361", undefined],
])("%s %j is counted under %s", (message, fields, path, external) => {
  const { fail, sent } = start();
  fail(message, fields);
  const [line] = sent();
  expect([line?.path, line?.vars["-external"]]).toEqual([path, external]);
});

test("the page's own patterns are told apart from the common ones", () => {
  // A text filter is read as a regular expression, so "craw+ler" matches "crawwler". The key "bot"
  // becomes the id in the report.
  const { fail, sent } = start({ filters: { message: { bot: "craw+ler", 7: /^no/ } } });
  fail("a crawwler");
  expect(sent()).toMatchObject([{ path: "690.2854", vars: { "-externalCustom": "message~bot" } }]);
});

const image = { src: "a.png" };

// The record without a prototype can't be turned into a text and gets the same message as a plain
// record. Just such records are attached whole as unhandledObject; a target with a src adds that
// src instead.
test.each([
  ["an error", { message: "late", stack: "at b" }, "late", undefined],
  ["a text", "late", "late", undefined],
  ["a record", { code: 5 }, "[object Object]", { unhandledObject: { code: 5 } }],
  [
    "a record without a prototype",
    Object.assign(Object.create(null), { code: 5 }),
    "[object Object]",
    { unhandledObject: { code: 5 } },
  ],
  ["an event", new Event("abort"), "event.type: abort", undefined],
  [
    "a failed picture",
    { target: image, toString: (): string => "[object Event]", type: "error" },
    "event.type: error",
    { src: "a.png" },
  ],
])("a promise rejected with %s is reported", (_, reason, message, additional) => {
  const { reject, sent } = start();
  reject(reason);
  const [line] = sent();
  expect(line?.vars["-msg"]).toBe(`Unhandled rejection: ${message}`);
  // With nothing to add, the curtain's copy leaves the variable out, so undefined is expected.
  expect(line?.vars["-additional"]).toBe(additional && JSON.stringify(additional));
});

test("a promise rejected without a reason is none of the counter's business", () => {
  const { reject, sent } = start();
  reject(undefined);
  expect(sent()).toEqual([]);
});

// The numbers are reports made, lines sent, and lines among them that aren't silent. For uncaught
// errors 120 are made, 100 pass the limit and the first 10 of these are loud; -1 lifts a limit and
// 0 lets nothing through.
test.each([
  ["uncaught errors", {}, 120, 100, 10],
  ["custom reports of the curtain", { isCustom: true }, 1010, 1000, 100],
  ["custom reports of the calendar", { isCustom: true, variant: calendarVariant }, 1010, 1010, 100],
  ["a kind with its own limits", { limits: { uncaught: 3 }, silent: { uncaught: 1 } }, 5, 3, 1],
  ["a kind that is switched off", { limits: { uncaught: 0 } }, 5, 0, 0],
  ["a kind without limits", { limits: { uncaught: -1 }, silent: { uncaught: -1 } }, 120, 120, 120],
])("of %s %j each page sends only so many", (_, options, made, sentCount, loudCount) => {
  const { isCustom = false, variant, ...settings }: Limits = options;
  const { counter, fail, sent } = start(settings, variant);
  for (let each = 0; each < made; each++) {
    isCustom ? counter.logError({ message: "m" }) : fail("m");
  }
  const lines = sent();
  expect(lines).toHaveLength(sentCount);
  expect(lines.filter(({ vars }) => vars["-silent"] === "no")).toHaveLength(loudCount);
});

interface Limits extends Partial<ErrorSettings> {
  isCustom?: boolean;
  variant?: typeof calendarVariant;
}

test("delayed reports drop repeats meanwhile and keep to the limit together", () => {
  const { fail, sent } = start({ throttleSend: 100, limits: { uncaught: 2 } });
  // The second "a" is dropped while the first one waits. All others get a timer, but when "c" is
  // due the count has reached 2, so it isn't sent.
  for (const message of ["a", "a", "b", "c"]) {
    fail(message);
  }
  expect(sent()).toEqual([]);
  vi.advanceTimersByTime(100);
  expect(sent().map(({ vars }) => vars["-msg"])).toEqual(["a", "b"]);
});

test("a page can watch, replace and drop caught errors, but not its own reports", () => {
  const seen: unknown[] = [];
  const { counter, fail, sent } = start({
    // Sees the error before transform does, so "drop" is listed here although it is never sent.
    onError: ({ message }) => seen.push(message),
    transform: (error) => (error.message === "drop" ? undefined : { ...error, message: "new" }),
  });
  fail("drop");
  fail("keep");
  // Custom reports pass by onError and transform, so the text stays "own"; the project is changed
  // for this report alone.
  counter.logError({ settings: { project: "other" } }, "own");
  expect(seen).toEqual(["drop", "keep"]);
  expect(sent().map(({ vars }) => [vars["-msg"], vars["-project"]])).toEqual([
    ["new", "unknown"],
    ["own", "other"],
  ]);
});

test("whatever is thrown, the handler survives it", () => {
  const { fail, reject, sent } = start();
  // String() throws for a record without a prototype, which must not happen inside an error
  // handler.
  const strange = Object.create(null);
  fail("a", { error: { stack: strange } });
  reject({ message: strange, stack: "at b" });
  expect(sent()).toMatchObject([
    { vars: { "-msg": "a", "-stack": "[object Object]" } },
    { vars: { "-msg": "Unhandled rejection: [object Object]", "-stack": "at b" } },
  ]);
});

test("what can't be written as JSON costs only itself", () => {
  const { counter, sent } = start();
  const circle: Record<string, unknown> = {};
  circle.circle = circle;
  // JSON.stringify throws on the circle; the report then leaves without its additional part.
  counter.logError({ message: "m", additional: circle });
  expect(sent()[0]?.vars).toMatchObject({ "-msg": "m", "-silent": "no" });
});

test("after ten days a page reports nothing more", () => {
  const { fail, sent } = start({ initTimestamp: Date.now() });
  // The age now equals the limit of 864000000 ms, which still passes. The call to sent moves the
  // clock 15 ms further, so the next report is too old.
  vi.advanceTimersByTime(10 * 86_400_000);
  fail("in time");
  expect(sent()).toHaveLength(1);
  fail("late");
  expect(sent()).toEqual([]);
});

test("handlers are installed once, by the first call", () => {
  const { counter, fail, sent } = start();
  // The second call still changes the settings. Had it added another listener, two lines would be
  // sent.
  counter.initErrors({ page: "day" });
  fail("m");
  expect(sent().map(({ vars }) => vars["-page"])).toEqual(["day"]);
});

test("without event listeners the window's own handler is taken along", () => {
  const before = vi.fn(() => true);
  // Leaving out addEventListener forces the way through window.onerror.
  const view = start({}, curtainVariant(), { addEventListener: undefined, onerror: before });
  const handled = window.onerror?.("oops", "a.js", 3, 4);
  expect([handled, before.mock.calls]).toEqual([true, [["oops", "a.js", 3, 4, undefined]]]);
  expect(view.sent()[0]?.vars).toMatchObject({ "-msg": "oops", "-url": "a.js", "-line": "3" });
});
