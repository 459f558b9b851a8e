/*
 * Drives the delivery with a fake clock and a window made for each case, and looks at what was
 * posted. The cases cover when a batch leaves, how a line is written, and which way it takes when
 * beacons are accepted, refused, missing or switched off.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { defineDelivery } from "./delivery.ts";
import { defineRum, readSetting } from "./rumInterface.ts";
import { openWindow } from "./testWindow.fixture.ts";

// The clock starts at 5, which is the time that the lines show as `cts`.
beforeEach(() => void vi.useFakeTimers({ now: 5 }));
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * A case's settings override the address, so it can also be emptied; `parts` are what the window
 * offers.
 */
function start(settings: object, parts: Record<string, unknown> = {}) {
  const { posts } = openWindow(parts);
  const rum = defineRum();
  rum.getSetting = (name) => readSetting({ counterUrl: "https://c.test/", ...settings }, name);
  const { send } = defineDelivery(rum);
  const sendMany = (count: number) => {
    for (let each = 0; each < count; each++) {
      send(null, "1");
    }
  };
  return { posts, send, sendMany };
}

test("lines leave 15 ms after the last one, or at once when there are 42", () => {
  const { posts, sendMany } = start({});
  sendMany(40);
  vi.advanceTimersByTime(14);
  sendMany(1);
  // The 41st line restarted the wait at 19, so at 33 nothing has left yet, and at 34 all 41 go
  // together.
  vi.advanceTimersByTime(14);
  expect(posts).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(posts[0]?.body.split("\r\n")).toHaveLength(41);

  // The first 42 leave at once; the 43rd waits alone and bears the time 34.
  sendMany(43);
  expect(posts[1]?.body.split("\r\n")).toHaveLength(42);
  vi.advanceTimersByTime(15);
  expect(posts.map(({ body }) => body)[2]).toBe("/reqid=/path=1/cts=34/*");
});

test("a line may have further path parts and an empty list of slots", () => {
  const { posts, send } = start({ slots: [], reqid: null });
  send(null, "1", [], 0, 0, 0, ["a", "b"]);
  vi.advanceTimersByTime(15);
  expect(posts[0]?.body).toBe("/reqid=/a/b/path=1/slots=/cts=5/*");
});

test.each([
  ["accepted", true, {}, ["beacon"]],
  ["refused", false, {}, ["beacon", "post"]],
  ["impossible", undefined, {}, ["post"]],
  ["switched off", true, { beacon: false }, ["post"]],
  ["without an address", true, { counterUrl: "" }, []],
])("a beacon that is %s", (_, isAccepted, settings, roads) => {
  const taken: string[] = [];
  const sendBeacon = () => {
    taken.push("beacon");
    return isAccepted;
  };
  const { sendMany } = start(
    { beacon: true, ...settings },
    {
      navigator: isAccepted === undefined ? {} : { sendBeacon },
      // Async because the delivery calls `catch` on what `fetch` returns.
      fetch: async () => void taken.push("post"),
    },
  );
  sendMany(1);
  vi.advanceTimersByTime(15);
  expect(taken).toEqual(roads);
});
