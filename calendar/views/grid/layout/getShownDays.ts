import { DAY } from "../../../core/dates/dates.ts";
import { isWeekend } from "./isWeekend.ts";

/** The days of the week that begins at `weekStart`, with or without its weekend. */
export function getShownDays(weekStart: number, showWeekends: boolean): number[] {
  const days = Array.from({ length: 7 }, (_, i) => weekStart + i * DAY);
  return showWeekends ? days : days.filter((day) => !isWeekend(day));
}
