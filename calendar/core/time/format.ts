/*
 * Writes a moment as text without a zone, in local time unless UTC is asked for.
 */
import { toDateText, toLocalText } from "../dates/dates.ts";

/** "2024-03-05T09:30:00" */
export const formatLocalDateTime = (time: number, { utc = false } = {}) =>
  utc ? new Date(time).toISOString().slice(0, 19) : toLocalText(time);

/** What the browser's own date inputs take. */
export function formatDateInputValue(time: number, type: string): string {
  switch (type) {
    case "date":
      return toDateText(time);
    case "datetime-local":
      // Sixteen characters reach to the minutes: "2024-03-05T09:30:00" gives "2024-03-05T09:30".
      return toLocalText(time).slice(0, 16);
    default:
      throw new Error(`Unknown input type '${type}'`);
  }
}
