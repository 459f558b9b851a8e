import { startOf } from "../dates/dates.ts";

/** The starts of a moment's year, month, week and day. */
export interface TimeStamps {
  yearTimestamp: number | null;
  monthTimestamp: number | null;
  weekTimestamp: number | null;
  dayTimestamp: number | null;
}

export const EMPTY_TIME_STAMPS: Readonly<TimeStamps> = {
  yearTimestamp: null,
  monthTimestamp: null,
  weekTimestamp: null,
  dayTimestamp: null,
};

/** A week belongs to the month and the year of its first day, so each unit lies within one other. */
export function makeTimeStamps(time: number) {
  const dayTimestamp = startOf(time, "day");
  const weekTimestamp = startOf(dayTimestamp, "week");
  const monthTimestamp = startOf(weekTimestamp, "month");
  const yearTimestamp = startOf(monthTimestamp, "year");
  return { yearTimestamp, monthTimestamp, weekTimestamp, dayTimestamp } satisfies TimeStamps;
}

/** The keys of a moment's day in a `TimeIndex`. They are text: no index holds anything under a number. */
export function getTimePath(
  time: number,
): [year: string, month: string, week: string, day: string] {
  const { yearTimestamp, monthTimestamp, weekTimestamp, dayTimestamp } = makeTimeStamps(time);
  return [`${yearTimestamp}`, `${monthTimestamp}`, `${weekTimestamp}`, `${dayTimestamp}`];
}
