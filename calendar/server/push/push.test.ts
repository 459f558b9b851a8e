/*
 * Plays the browser's socket and the push service on a fake clock, to check how a line is
 * reopened, given up when silent, and turned into loads of events. `PlayedSocket` takes the place
 * of the global `WebSocket`, notes each opening in `opened` and passes frames on from `push`. The
 * tests steer it through `isDown` and the service's own methods, then compare the times and
 * queries of the openings.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { PushService } from "../../../host/calendar/PushService.ts";
import { mergeConfig } from "../../core/runtime/appConfig.ts";
import { Session } from "../../core/runtime/session.ts";
import { PushChannelClient } from "./PushChannelClient.ts";
import { pulvexSaga } from "./pulvexSaga.ts";

let push: PushService;
let isDown: boolean;
let opened: { time: number; query: URLSearchParams }[];

/** A browser's socket to the played service: its events come later. */
class PlayedSocket extends EventTarget {
  onopen: (() => void) | null = null;
  onmessage: ((frame: { data: string }) => void) | null = null;
  onclose: (() => void) | null = null;
  /**
   * Does nothing until the line stands, as a refused one is closed too.
   */
  private disconnect = () => {};

  constructor(address: string) {
    super();
    opened.push({ time: Date.now(), query: new URL(address).searchParams });
    // The client sets its handlers after the constructor has returned; called at once, they would
    // still be null.
    queueMicrotask(() => {
      // A refused line closes without `onopen`, so the client's count of reconnections isn't reset
      // and its waits go on growing.
      if (isDown) {
        this.onclose?.();
        return;
      }
      this.onopen?.();
      this.disconnect = push.connect(address, {
        // The handler is looked up for each frame: once the client has set it to null, nothing
        // more is heard.
        send: (data) => this.onmessage?.({ data }),
        close: () => this.onclose?.(),
      });
    });
  }

  close(): void {
    this.disconnect();
  }
}

beforeEach(() => {
  // Fakes `Date` as well, so the noted times move only as the tests advance the clock.
  vi.useFakeTimers();
  push = new PushService();
  isDown = false;
  opened = [];
  vi.stubGlobal("WebSocket", PlayedSocket);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

function subscribe() {
  const heard: string[] = [];
  const unsubscribe = new PushChannelClient("wss://push.test").subscribe({
    user: "7",
    session: "c-1",
    service: "calendar",
    client: "nira",
    onMessage: ({ operation }) => heard.push(operation),
  });
  return { heard, unsubscribe };
}

/** Between the openings, in milliseconds. */
const getWaits = () => opened.slice(1).map(({ time }, index) => time - (opened[index]?.time ?? 0));
const getHistory = () => opened[opened.length - 1]?.query.get("fetch_history");

it("opens a lost line again after longer and longer waits, and hears what it has missed", async () => {
  const { heard, unsubscribe } = subscribe();
  await vi.advanceTimersByTimeAsync(0);
  // No `fetch_history` on the first line: a further key would fail the comparison.
  expect(Object.fromEntries(opened[0]?.query ?? [])).toEqual({
    user: "7",
    session: "c-1",
    service: "calendar",
    client: "nira",
  });
  push.announce("c-2");
  isDown = true;
  push.cut();
  await vi.advanceTimersByTimeAsync(1000);
  // Each wait is 1.5 times the last, from 100. The openings fall at about 0, 100, 250, 475 and
  // 813, all within the 1000 that have passed.
  for (const [index, wait] of [100, 150, 225, 338].entries()) {
    // A tenth for the jitter, one more for rounding: 338 may be off by 34.8.
    expect(Math.abs((getWaits()[index] ?? 0) - wait)).toBeLessThanOrEqual(wait / 10 + 1);
  }

  // Told while the line is down. The next attempt, at about 1319, finds the service up again.
  push.announce("c-2");
  isDown = false;
  await vi.advanceTimersByTimeAsync(1000);
  // User, service, place of the last message heard, and limit. The place is still 1, because the
  // query is written before the missed message arrives.
  expect(getHistory()).toBe("7:calendar:1:5");
  expect(heard).toEqual(["ping", "user-events-changed", "ping", "user-events-changed"]);

  opened = [];
  push.cut();
  // The opened line has reset the count, so the wait is 100 again, at most 110 with jitter.
  await vi.advanceTimersByTimeAsync(111);
  expect(opened).toHaveLength(1);
  unsubscribe();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(opened).toHaveLength(1);
});

it("gives up a line that is silent for longer than the service has said", async () => {
  const { unsubscribe } = subscribe();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(opened).toHaveLength(1);
  push.freeze();
  // The line is given up 2000 after the next ping was due. It still stands at 31,900; by 32,200
  // that moment and the first wait of about 100 are over.
  await vi.advanceTimersByTimeAsync(31_900);
  expect(opened).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(300);
  expect(opened).toHaveLength(2);
  // The place falls back to 0 where none was noted for the service.
  expect(getHistory()).toBe("7:calendar:0:5");
  unsubscribe();
});

it("loads others' changes, for a hidden page once it is looked at again", async () => {
  const page = Object.assign(new EventTarget(), { hidden: false });
  vi.stubGlobal("document", page);
  const show = (isShown: boolean) => {
    page.hidden = !isShown;
    page.dispatchEvent(new Event("visibilitychange"));
  };
  // Has to come before the store is opened: without an address the saga group has no watchers.
  mergeConfig({ urls: { pulvex: "wss://push.test" } });
  const { getTypes } = await openStore("/week", [pulvexSaga]);
  const countLoads = () => getTypes().filter((type) => type.endsWith("MODIFIED_EVENTS")).length;
  await vi.advanceTimersByTimeAsync(0);

  push.announce(Session.connectionId);
  expect(countLoads()).toBe(0);
  push.announce("c-2");
  expect(countLoads()).toBe(1);

  // While hidden, the page's own change is dropped and the two of others share one handler, so
  // showing the page adds one load.
  show(false);
  push.announce(Session.connectionId);
  push.announce("c-2");
  push.announce("c-3");
  expect(countLoads()).toBe(1);
  show(true);
  expect(countLoads()).toBe(2);
  // Nothing was heard this time, and the earlier handler is gone from the set, so no load follows.
  show(false);
  show(true);
  expect(countLoads()).toBe(2);
});
