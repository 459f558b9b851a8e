import { HOUR, startOf } from "../../../core/dates/dates.ts";

/**
 * Where the hours of a period begin to be of interest: at the time of day of the earliest event on
 * any day; nowhere without events.
 */
export function getFirstHour(
  events: readonly { start: number }[],
  periodStart: number,
): number | null {
  const getHour = ({ start }: { start: number }) => (start - startOf(start, "day")) / HOUR;
  const [first] = [...events].sort((a, b) => getHour(a) - getHour(b));
  if (!first) {
    return null;
  }
  // One that comes from the day before is seen from midnight on.
  return first.start < periodStart ? 0 : getHour(first);
}
