/*
 * Writes a meeting's time span with its day in words, choosing between three texts by the distance
 * in days from now.
 */
import { daysBetween, format, getWeekday, now } from "../../core/dates/dates.ts";
import { Localizer } from "../../core/texts/Localizer.ts";

/** "10:00 – 11:00 today"; the day is that of the start. */
export function formatMeetingInterval(from: number, to: number): string {
  const [start, end] = [from, to].map((time) => format(time, "HH:mm"));
  const distance = daysBetween(now(), from);
  if (distance === 0) {
    return Localizer.get("suggestMeetingTimes", "prettyIntervalToday", { start, end });
  }
  if (distance === 1) {
    return Localizer.get("suggestMeetingTimes", "prettyIntervalTomorrow", { start, end });
  }
  // Takes past days as well as those after tomorrow: a distance of -1 or 7 ends up here.
  return Localizer.get("suggestMeetingTimes", "prettyIntervalDate", {
    start,
    end,
    acc: Localizer.find("days", `acc${getWeekday(from)}`),
    date: format(from, Localizer.get("dateFormats", "D_MMMM")),
  });
}
