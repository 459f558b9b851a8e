/*
 * Checks the render timer against a faked clock, reading its results from the event bus.
 */
import { expect, it, vi } from "vitest";
import { events } from "../shared/eventBus.ts";
import { MessageRenderTimingsLogger } from "./timings.ts";

it("reports whole milliseconds from the one start, and nothing before there is an end", () => {
  const heard: unknown[] = [];
  events.on("messageDrawTimings", (timings) => void heard.push(timings));
  const now = vi.spyOn(performance, "now");
  const logger = new MessageRenderTimingsLogger({ mid: "m", isNewBody: false });
  // Not 0, which the logger takes for "not started".
  now.mockReturnValue(100);
  logger.start();
  // No end yet, so this must emit nothing.
  logger.report();
  // Both are measured from 100: 40.01 is rounded up to 41, and 52 stays. A second end replaces the
  // first.
  for (const time of [140.01, 152]) {
    now.mockReturnValue(time);
    logger.end();
    logger.report();
  }
  now.mockRestore();
  expect(heard).toEqual([
    { mid: "m", isNewBody: false, time: 41 },
    { mid: "m", isNewBody: false, time: 52 },
  ]);
});
