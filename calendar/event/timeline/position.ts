import { HOUR, MINUTE } from "../../core/dates/dates.ts";
import { END_HOUR, type Interval, START_HOUR } from "../../core/time/intervals.ts";

export const TIMELINE_STEP_MINUTES = 15;

const HOURS = END_HOUR - START_HOUR;

/** The hours from `start` on that don't fit are cut off. */
const toPercent = (hours: number) => `${Math.min((100 * hours) / HOURS, 100)}%`;

/** Where an interval lies on the timeline of the day that begins at `day`. */
export function getTimelineIntervalStyle({ start, end }: Interval, day: number) {
  const from = Math.max((start - day) / HOUR, START_HOUR);
  const to = Math.min((end - day) / HOUR, END_HOUR);
  return { left: toPercent(from - START_HOUR), right: toPercent(END_HOUR - to) };
}

/** The time under a pointer at `x`, to a quarter of an hour. */
export function getTimelineTimeByOffset(
  x: number,
  day: number,
  timelineLeft: number,
  timelineWidth: number,
  rounding: "floor" | "ceil" = "floor",
): number {
  const hours = ((x - timelineLeft) / timelineWidth) * HOURS + START_HOUR;
  // Whole minutes first: a pointer on the line of an hour means this hour either way.
  const steps = Math[rounding](Math.round(hours * 60) / TIMELINE_STEP_MINUTES);
  const time = day + steps * TIMELINE_STEP_MINUTES * MINUTE;
  return Math.min(Math.max(time, day + START_HOUR * HOUR), day + END_HOUR * HOUR);
}
