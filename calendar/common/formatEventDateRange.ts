/*
 * Words an event's time by two questions: whether it lasts all day, and whether it ends on the day
 * it began.
 */
import { upperFirst } from "es-toolkit";
import { format, isSameDay } from "../core/dates/dates.ts";
import { Localizer } from "../core/texts/Localizer.ts";

/** When an event is, in words: "Tuesday, March 25, 10:00 — 11:30". */
export function formatEventDateRange(start: number, end: number, isAllDay: boolean): string {
  const isOneDay = isSameDay(start, end);
  if (isAllDay) {
    const [dateFrom, dateTo] = [format(start, "L"), format(end, "L")];
    return isOneDay
      ? Localizer.get("event", "allDay_fullDate", { date: dateFrom })
      : Localizer.get("event", "allDay_fullDateRange", { dateFrom, dateTo });
  }
  // Each end carries its own date here, since one day's name can't stand for both.
  if (!isOneDay) {
    return [start, end].map((time) => format(time, "HH:mm, L")).join(" — ");
  }
  const day = upperFirst(format(start, Localizer.get("dateFormats", "dddd_D_MMMM")));
  // An event without length shows a single time: "10:00", not "10:00 — 10:00".
  const times = start === end ? [start] : [start, end];
  return `${day}, ${times.map((time) => format(time, "HH:mm")).join(" — ")}`;
}
