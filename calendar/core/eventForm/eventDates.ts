import { add, startOf } from "../dates/dates.ts";

/** Minutes. */
export const DEFAULT_EVENT_DURATION = 30;

interface Dates {
  start: number;
  end: number;
  isAllDay: boolean;
}

/** The form's dates as the server means them: an all-day event ends at the midnight after its last day. */
export const normalizeEventDates = ({ start, end, isAllDay }: Dates) =>
  isAllDay
    ? { start: startOf(start, "day"), end: add(startOf(end, "day"), 1, "day") }
    : { start, end };
