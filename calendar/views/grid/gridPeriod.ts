import { startOf } from "../../core/dates/dates.ts";
import type { CalendarState } from "../../core/store/state.ts";
import type { GridUnit } from "./gridSettings.ts";

/** What a grid shows; nothing while the schedule was the last view. */
export function getGridUnit({ grid }: CalendarState): GridUnit | null {
  return grid.currentView === "schedule" ? null : grid.currentView;
}

/** The start of the shown day, week or month. */
export function getGridStart(state: CalendarState): number {
  return getShownPeriod(state).start;
}

/** The shown period, and how far the next one is: the schedule moves by weeks from its day. */
export function getShownPeriod(state: CalendarState): { start: number; unit: GridUnit } {
  const unit = getGridUnit(state);
  const date = state.grid.showDate ?? 0;
  return unit ? { start: startOf(date, unit), unit } : { start: date, unit: "week" };
}
