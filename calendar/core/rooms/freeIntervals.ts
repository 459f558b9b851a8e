/*
 * Turns busy times into the gaps of the shown day and intersects them. Within an office the rooms'
 * gaps are united, since one free room is enough; between offices and members they must overlap.
 */
import { add } from "../dates/dates.ts";
import {
  getIntervalGaps,
  type Interval,
  intersectIntervals,
  mergeIntervals,
} from "../time/intervals.ts";
import type { BusyInterval } from "./schedules.ts";
import type { FerrowState } from "./state.ts";

/** When on the shown day everybody has time, and each office has a room. */
export function findFreeIntervals(state: FerrowState): Interval[] {
  const { showDate, membersResources, showAllResources } = state;
  const day = { start: showDate, end: add(showDate, 1, "day") };

  const getFree = (intervals: readonly BusyInterval[]) => {
    // The edited event's own place must not count as busy.
    const busy = mergeIntervals(intervals.filter(({ isReservation }) => !isReservation));
    return getIntervalGaps(intersectIntervals(busy, [day]), day.start, day.end);
  };

  const offices = showAllResources ? state.allResources : state.recommendedResources;
  // Without offices the members' gaps alone are the result.
  return offices
    .map(({ resources }) => mergeIntervals(resources.flatMap((room) => getFree(room.intervals))))
    .reduce(intersectIntervals, getFree(membersResources.flatMap(({ intervals }) => intervals)));
}
