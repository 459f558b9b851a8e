import type { BusyInterval, Interval } from "./types.ts";

/** Intervals that only touch don't overlap, unless one of them has no length. */
export function intervalsOverlap(one: Interval, other: Interval): boolean {
  const isMoment = one.start === one.end || other.start === other.end;
  return isMoment
    ? one.start <= other.end && other.start <= one.end
    : one.start < other.end && other.start < one.end;
}

/** The place of the edited event itself is not busy. */
export const overlapsBusyInterval = (interval: Interval, intervals: readonly BusyInterval[]) =>
  intervals.some((busy) => !busy.isReservation && intervalsOverlap(interval, busy));
