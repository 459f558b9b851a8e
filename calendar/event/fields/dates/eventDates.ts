import {
  DAY,
  daysBetween,
  fromFields,
  getFields,
  isSameDay,
  MINUTE,
  startOf,
} from "../../../core/dates/dates.ts";

/** As the form holds them: an all-day event ends at some time of its last day. */
export interface EventDates {
  start: number;
  end: number;
  isAllDay: boolean;
}

/** The same day, at "10:30". */
export function setTimeOfDay(date: number, time: string): number {
  const { year, month, day } = getFields(date);
  const [hour, minute] = time.split(":").map(Number);
  return fromFields(year, month, day, hour, minute);
}

/** Another day, at the same time. */
export const setDay = (date: number, day: number) =>
  startOf(day, "day") + date - startOf(date, "day");

/** The end goes with the start, unless it stands where the form had it with this very start. */
export function moveStart(
  { start, end }: EventDates,
  next: number,
  initial: { start?: number | undefined; end?: number | undefined },
): number {
  return next === initial.start && end === initial.end ? end : next + end - start;
}

/** Of whole days only the dates count. */
const isBackwards = ({ start, end, isAllDay }: EventDates) =>
  end < start && !(isAllDay && isSameDay(start, end));

/** The end that an event must have once its dates have changed; mostly the one that it has. */
export function repairEnd(previous: EventDates, next: EventDates, defaultMinutes: number): number {
  const { start, end, isAllDay } = next;
  if (previous.isAllDay && !isAllDay && end <= start) {
    return start + defaultMinutes * MINUTE;
  }
  if (!isBackwards(next)) {
    return end;
  }
  const days = daysBetween(previous.start, previous.end);
  return start + Math.max(isAllDay ? days * DAY : previous.end - previous.start, 0);
}

/** Why no other times and no rooms are looked for, if so; a key of the keyset `errors`. */
export function findLengthFault(event: EventDates): "tooShortEvent" | "tooLongEvent" | null {
  const length = event.end - event.start;
  if (event.isAllDay || length > DAY) {
    return "tooLongEvent";
  }
  return length === 0 ? "tooShortEvent" : null;
}

/** Where the grids show it: events of a day and longer stand above the hours. */
export const getEventType = ({ start, end, isAllDay }: EventDates) =>
  isAllDay || end - start >= DAY ? "allday" : "common";
