import { add, DAY, startOf } from "../../../core/dates/dates.ts";

/** The first days of the weeks that touch the month, which begins at `monthStart`. */
export function getMonthRows(monthStart: number): number[] {
  const nextMonth = add(monthStart, 1, "month");
  const rows: number[] = [];
  for (let week = startOf(monthStart, "week"); week < nextMonth; week += 7 * DAY) {
    rows.push(week);
  }
  return rows;
}
