import type { GridUnit } from "../gridSettings.ts";
import { getShownDays } from "../layout/getShownDays.ts";

export interface CurrentTimeLine {
  /** Shares of the width, in percent. */
  pastWidth: number;
  todayWidth: number;
}

/** Where today's column lies in the shown period; nothing when it isn't shown. */
export function getCurrentTimeLine(
  start: number,
  view: GridUnit,
  today: number,
  showWeekends: boolean,
): CurrentTimeLine | null {
  const days = view === "day" ? [start] : getShownDays(start, showWeekends);
  const column = days.indexOf(today);
  return column < 0
    ? null
    : { pastWidth: (100 * column) / days.length, todayWidth: 100 / days.length };
}
