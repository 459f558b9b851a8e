/*
 * Words the time of an event for one shown day. The end is looked at before the start, so an event
 * that reaches past the day on both sides tells until when it lasts.
 */
import { DAY, format, startOf } from "../../core/dates/dates.ts";
import { Localizer } from "../../core/texts/Localizer.ts";

const isMidnight = (time: number) => startOf(time, "day") === time;

const formatDate = (time: number) => format(time, Localizer.get("dateFormats", "D_MMMM"));

/** When an event takes place, for somebody who looks at the day that begins at `day`. */
export function bandTimeText(day: number, start: number, end: number): string {
  if (end - day > DAY) {
    // An end at midnight counts to the day before: March 12, 00:00 becomes "until March 11".
    const date = isMidnight(end)
      ? formatDate(end - DAY)
      : format(end, Localizer.get("dateFormats", "HH:mm_D_MMMM"));
    return Localizer.get("timeline", "untilDate", { date });
  }
  if (start < day) {
    return Localizer.get("timeline", "sinceDate", { date: formatDate(start) });
  }
  // Both times lie within the day here, so a moment at its first midnight also reads "All day".
  return isMidnight(start) && isMidnight(end)
    ? Localizer.get("timeline", "allDay")
    : formatTimeRange(start, end);
}

export const formatTimeRange = (start: number, end: number) =>
  `${format(start, "HH:mm")} — ${format(end, "HH:mm")}`;
