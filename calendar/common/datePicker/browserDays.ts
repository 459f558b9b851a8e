import { fromFields, getFields } from "../../core/dates/dates.ts";

/** The same day in the browser's own zone, where the picker lives. */
export function toBrowserDay(time: number): Date {
  const { year, month, day } = getFields(time);
  return new Date(year, month, day);
}

/** The day's start in the user's zone. */
export const fromBrowserDay = (date: Date): number =>
  fromFields(date.getFullYear(), date.getMonth(), date.getDate());
