import { MINUTE } from "./dates.ts";

/**
 * Minutes that the zone's clocks are behind Greenwich at that moment; nothing where the browser doesn't
 * know the zone.
 */
export function getZoneOffset(timeZone: string, time: number): number | undefined {
  try {
    const parts = new Intl.DateTimeFormat("en", {
      timeZone,
      year: "numeric",
      month: "numeric",
      day: "numeric",
      hour: "numeric",
      minute: "numeric",
      hour12: false,
    }).formatToParts(time);
    const read = (type: string) => Number(parts.find((part) => part.type === type)?.value);
    // Midnight may be 24.
    const hour = read("hour") % 24;
    const local = Date.UTC(read("year"), read("month") - 1, read("day"), hour, read("minute"));
    return Math.floor(time / MINUTE) - local / MINUTE;
  } catch {
    return undefined;
  }
}
