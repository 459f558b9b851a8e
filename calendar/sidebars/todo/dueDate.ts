import { daysBetween, format, getFields, parse } from "../../core/dates/dates.ts";
import { own } from "../../core/own.ts";
import { Localizer } from "../../core/texts/Localizer.ts";

export const isSameYear = (one: number, other: number) =>
  getFields(one).year === getFields(other).year;

/** By the number of days from today. */
const words = {
  "-1": "dueDateYesterday",
  "0": "dueDateToday",
  "1": "dueDateTomorrow",
} as const;

/** "Tomorrow", "Jun 16", or a date in numbers for other years. */
export function formatDueDate(dueDate: string, today: number): string {
  const date = parse(dueDate);
  const word = own(words, String(daysBetween(today, date)));
  return word
    ? Localizer.get("todo", word)
    : format(date, isSameYear(date, today) ? Localizer.get("dateFormats", "D_MMM") : "L");
}
