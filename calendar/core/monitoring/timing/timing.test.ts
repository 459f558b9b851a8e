import { afterEach, expect, test, vi } from "vitest";
import { defineRum } from "../rumInterface.ts";
import { openWindow } from "../testWindow.fixture.ts";
import { defineTiming } from "./timing.ts";

afterEach(() => void vi.unstubAllGlobals());

function start(visibilityState = "visible") {
  const frames: (() => void)[] = [];
  const document = Object.assign(new EventTarget(), { visibilityState });
  openWindow({
    document,
    performance: { now: () => 10 * (frames.length + 1) },
    requestAnimationFrame: (frame: () => void) => frames.push(frame),
  });
  const timing = defineTiming(defineRum());
  return { timing, frames, hide: () => document.dispatchEvent(new Event("visibilitychange")) };
}

test("a setting that is null reads as null, an empty one as no text", () => {
  const { timing } = start();
  timing.init({ none: null, zero: 0, off: false, slots: [] }, {});
  const values = ["none", "zero", "off", "missing", "slots"].map(timing.getSetting);
  expect(values).toEqual([null, "", "", "", []]);
});

test.each([
  ["seen", "visible", {}, false, ["205", "1928"]],
  ["opened in the background", "hidden", {}, false, []],
  [
    "opened there, but measured",
    "hidden",
    { forceFirstPaintTimeSending: 1 },
    false,
    ["205", "1928"],
  ],
  ["left between the frames", "visible", {}, true, ["205"]],
])("first-paint marks of a page %s", (_, visibility, settings, isLeft, marks) => {
  const { timing, frames, hide } = start(visibility);
  timing.init(settings, {});
  timing.sendRaf("day");
  frames[0]?.();
  if (isLeft) {
    hide();
  }
  frames[1]?.();
  expect(timing._defTimes.map(([name]) => name)).toEqual(marks.map((id) => `2616.day.${id}`));
});

test("an interval has an end only once it was started", () => {
  const { timing } = start();
  timing.timeEnd("load");
  expect(timing._deltaMarks).toEqual({});
  timing.time("load");
  timing.timeEnd("load", { from: "cache" });
  expect(timing._deltaMarks.load).toEqual([10, 10, { from: "cache" }]);
});
