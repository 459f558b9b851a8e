import type { TimelineGeometry } from "./contexts.ts";
import { getTimelineTimeByOffset } from "./position.ts";
import type { Interval } from "./types.ts";

export type Side = "LEFT" | "RIGHT";

interface Stretch {
  side: Side;
  /** Where the handle was pressed. */
  pressX: number;
  /** Where the pointer is. */
  x: number;
}

/**
 * The event's time after one of its edges has been dragged. Past the other edge the edges change
 * their roles: `side` is the one that follows the pointer.
 */
export function stretchBooking(
  { side, pressX, x }: Stretch,
  booking: Interval,
  day: number,
  { timelineLeft, timelineWidth }: Pick<TimelineGeometry, "timelineLeft" | "timelineWidth">,
): Interval & { side: Side } {
  const rounding = x >= pressX ? "ceil" : "floor";
  const time = getTimelineTimeByOffset(x, day, timelineLeft, timelineWidth, rounding);
  const fixed = side === "LEFT" ? booking.end : booking.start;
  const isTurned = side === "LEFT" ? time > fixed : time < fixed;
  return {
    start: Math.min(fixed, time),
    end: Math.max(fixed, time),
    side: isTurned ? (side === "LEFT" ? "RIGHT" : "LEFT") : side,
  };
}
