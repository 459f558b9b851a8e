import type { QuoteDatetime } from "../types.ts";

/** The written day and clock time, as a moment of the reader's own time zone. */
export function getShownTime({ ts, time = "" }: QuoteDatetime): number | undefined {
  if (typeof ts !== "number") {
    return undefined;
  }
  const written = new Date(ts);
  const atTime = (hours: number, minutes: number) =>
    new Date(
      written.getUTCFullYear(),
      written.getUTCMonth(),
      written.getUTCDate(),
      hours,
      minutes,
    ).getTime();

  const clock = /^(\d+):(\d+)/.exec(time);
  if (!clock) {
    // West of Greenwich, UTC midnight is still the day before.
    return Math.max(ts, atTime(0, 0));
  }
  return atTime(toFullDay(Number(clock[1]), time), Number(clock[2]));
}

function toFullDay(hours: number, time: string): number {
  const half = /([ap])\.?m/i.exec(time)?.[1]?.toLowerCase();
  if (half === "p" && hours < 12) {
    return hours + 12;
  }
  return half === "a" && hours === 12 ? 0 : hours;
}
