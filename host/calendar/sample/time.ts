/**
 * Times of the sample calendar are milliseconds whose UTC fields show the clock on its owner's wall:
 * every day has 24 hours, and no zone is ever asked.
 */
export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** "2026-04-05T10:00:00" */
export const toText = (time: number) => new Date(time).toISOString().slice(0, 19);
/** "2026-04-05" */
export const toDate = (time: number) => toText(time).slice(0, 10);
/** Reads both, and a time without seconds. */
export const fromText = (text: string) => Date.parse(text.includes("T") ? `${text}Z` : text);

export const startOfDay = (time: number) => Math.floor(time / DAY) * DAY;
/** 0 is Monday. */
export const getWeekday = (time: number) => (new Date(time).getUTCDay() + 6) % 7;
export const startOfWeek = (time: number) => startOfDay(time) - getWeekday(time) * DAY;

export interface Span {
  start: number;
  end: number;
}

export const overlaps = (one: Span, other: Span) => one.start < other.end && other.start < one.end;
