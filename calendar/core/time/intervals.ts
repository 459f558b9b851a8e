import { HOUR, parse, startOf } from "../dates/dates.ts";
import { rangesDisjoint } from "./ranges.ts";

/** The hours of a day that the timeline shows. */
export const START_HOUR = 8;
export const END_HOUR = 24;

export interface Interval {
  start: number;
  end: number;
}

/** An interval with its part inside the shown hours. */
export interface TimelineInterval extends Interval {
  clippedStart: number;
  clippedEnd: number;
}

/** How the server tells of busy times. */
interface ServerInterval {
  start: number | string;
  end: number | string;
}

/** By e-mail, the intervals that reach into the shown hours of the day. */
export function prepareTimelineIntervals<Sent extends ServerInterval>(
  people: readonly { email: string; intervals: readonly Sent[] }[],
  day: number,
): Record<string, (Sent & TimelineInterval)[]> {
  const from = startOf(day, "day") + START_HOUR * HOUR;
  const to = startOf(day, "day") + END_HOUR * HOUR;
  return Object.fromEntries(
    people.map(({ email, intervals }) => [
      email,
      intervals
        .map((interval) => ({
          ...interval,
          start: parse(interval.start),
          end: parse(interval.end),
        }))
        .filter(({ start, end }) => !rangesDisjoint(from, to, start, end))
        .map((interval) => ({
          ...interval,
          clippedStart: Math.max(interval.start, from),
          clippedEnd: Math.min(interval.end, to),
        })),
    ]),
  );
}

/** In the order of their beginnings, with the ends of each run of touching intervals marked. */
export function groupTimelineIntervals<Shown extends TimelineInterval>(
  intervals: readonly Shown[],
): (Shown & { isFirstOfGroup: boolean; isLastOfGroup: boolean })[] {
  const sorted = [...intervals].sort((one, other) => one.clippedStart - other.clippedStart);
  const groups = mergeIntervals(
    sorted.map(({ clippedStart, clippedEnd }) => ({ start: clippedStart, end: clippedEnd })),
  );
  return sorted.map((interval) => ({
    ...interval,
    isFirstOfGroup: groups.some(({ start }) => start === interval.clippedStart),
    isLastOfGroup: groups.some(({ end }) => end === interval.clippedEnd),
  }));
}

/** The same time without overlaps; intervals that touch become one. */
export function mergeIntervals<Given extends Interval>(intervals: readonly Given[]): Given[] {
  const merged: Given[] = [];
  for (const interval of [...intervals].sort((one, other) => one.start - other.start)) {
    const last = merged.at(-1);
    if (last && interval.start <= last.end) {
      merged[merged.length - 1] = { ...last, end: Math.max(last.end, interval.end) };
    } else {
      merged.push(interval);
    }
  }
  return merged;
}

/** The time that lies in both lists. Each is sorted and without overlaps, as `mergeIntervals` gives it. */
export function intersectIntervals(
  one: readonly Interval[],
  other: readonly Interval[],
): Interval[] {
  return one.flatMap((interval) =>
    other
      .map(({ start, end }) => ({
        start: Math.max(start, interval.start),
        end: Math.min(end, interval.end),
      }))
      .filter(({ start, end }) => start < end),
  );
}

/** The time that merged intervals leave free between `from` and `to`. */
export function getIntervalGaps(
  intervals: readonly Interval[],
  from: number,
  to: number,
): Interval[] {
  const starts = [...intervals.map(({ start }) => start), to];
  const ends = [from, ...intervals.map(({ end }) => end)];
  return starts
    .map((end, index) => ({ start: ends[index] ?? from, end }))
    .filter(({ start, end }) => start !== end);
}
