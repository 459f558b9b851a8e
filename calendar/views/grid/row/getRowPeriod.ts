import { DAY } from "../../../core/dates/dates.ts";
import type { GridUnit } from "../gridSettings.ts";
import { isWeekend } from "../layout/isWeekend.ts";

export interface RowPeriod {
  start: number;
  end: number;
  /** How many days stand side by side. */
  columns: number;
}

/** The days of a row. Without weekends they are the five from Monday on. */
export function getRowPeriod(start: number, view: GridUnit, showWeekends: boolean): RowPeriod {
  if (view === "day") {
    return { start, end: start + DAY, columns: 1 };
  }
  if (showWeekends) {
    return { start, end: start + 7 * DAY, columns: 7 };
  }
  let monday = start;
  while (isWeekend(monday)) {
    monday += DAY;
  }
  return { start: monday, end: monday + 5 * DAY, columns: 5 };
}
