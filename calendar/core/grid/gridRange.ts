import { add, DAY, startOf } from "../dates/dates.ts";
import type { GridView } from "./GridState.ts";

/** The starts of the first and the last day. */
export interface GridRange {
  start: number;
  end: number;
}

/** What the grid shows, so many periods away from the date. A month has its whole weeks. */
export function getRange(view: GridView | null, date: number, periods = 0): GridRange {
  const unit = view === "week" || view === "month" ? view : "day";
  const start = startOf(add(date, periods, unit), unit);
  const end = add(start, 1, unit) - DAY;
  return unit === "month"
    ? { start: startOf(start, "week"), end: startOf(end, "week") + 6 * DAY }
    : { start, end };
}
