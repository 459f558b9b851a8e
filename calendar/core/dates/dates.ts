import type { DateConfig } from "../runtime/AppConfigValues.ts";
import { Environment } from "../runtime/environment.ts";
import { Localizer } from "../texts/Localizer.ts";
import { getNames } from "./names.ts";

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
const WEEK = 7 * DAY;

export type DateUnit = "minute" | "hour" | "day" | "week" | "month" | "year";

let skew = 0;
let weekStart = 1;
/** What turns a moment into one whose UTC fields are the local ones. */
let shift = 0;

/** Every date is read at one fixed offset, so each day has 24 hours and all of it is arithmetic. */
export function setDateConfig({
  serverTime,
  weekStartDay = 1,
  timezoneOffset = new Date().getTimezoneOffset(),
}: DateConfig): void {
  // The stored page of the application holds the time of its last load.
  const isStale = serverTime === undefined || Environment.isStaticPageInMobileApp;
  skew = isStale ? 0 : Date.now() - serverTime;
  weekStart = weekStartDay;
  shift = -timezoneOffset * MINUTE;
}

/** Minutes; positive west of Greenwich. */
export const getTimezoneOffset = () => -shift / MINUTE;

export function setWeekStart(day: number): void {
  weekStart = day;
}

export const getWeekStart = () => weekStart;

/** The server's clock. */
export const now = () => Date.now() - skew;

const toLocal = (time: number) => new Date(time + shift);

export interface DateFields {
  year: number;
  /** 0 is January. */
  month: number;
  day: number;
  /** 0 is Sunday. */
  weekday: number;
  hour: number;
  minute: number;
}

export function getFields(time: number): DateFields {
  const date = toLocal(time);
  return {
    year: date.getUTCFullYear(),
    month: date.getUTCMonth(),
    day: date.getUTCDate(),
    weekday: date.getUTCDay(),
    hour: date.getUTCHours(),
    minute: date.getUTCMinutes(),
  };
}

/** Fields beyond their range count on: month 12 is January of the next year. */
export function fromFields(year: number, month = 0, day = 1, hour = 0, minute = 0): number {
  return Date.UTC(year, month, day, hour, minute) - shift;
}

export const getWeekday = (time: number) => toLocal(time).getUTCDay();

const floor = (time: number, step: number) => time - ((((time + shift) % step) + step) % step);

export function startOf(time: number, unit: DateUnit): number {
  switch (unit) {
    case "minute":
      return floor(time, MINUTE);
    case "hour":
      return floor(time, HOUR);
    case "day":
      return floor(time, DAY);
    case "week":
      return floor(time, DAY) - ((getWeekday(time) - weekStart + 7) % 7) * DAY;
    case "month": {
      const { year, month } = getFields(time);
      return fromFields(year, month);
    }
    case "year":
      return fromFields(getFields(time).year);
  }
}

/** A month after 31 January is the last day of February. */
export function add(time: number, amount: number, unit: DateUnit): number {
  switch (unit) {
    case "minute":
      return time + amount * MINUTE;
    case "hour":
      return time + amount * HOUR;
    case "day":
      return time + amount * DAY;
    case "week":
      return time + amount * WEEK;
    case "month": {
      const { year, month, day } = getFields(time);
      const lastDay = getFields(fromFields(year, month + amount + 1, 0)).day;
      const timeOfDay = time - startOf(time, "day");
      return fromFields(year, month + amount, Math.min(day, lastDay)) + timeOfDay;
    }
    case "year":
      return add(time, 12 * amount, "month");
  }
}

/** The number of midnights from one to the other. */
export const daysBetween = (from: number, to: number) =>
  Math.round((startOf(to, "day") - startOf(from, "day")) / DAY);

export const isSameDay = (one: number, other: number) => daysBetween(one, other) === 0;

/** Week 1 is the one that holds 4 January, when weeks begin on Monday. */
export function getWeekNumber(time: number): number {
  const week = startOf(time, "week");
  const firstWeekOf = (year: number) => startOf(fromFields(year, 0, 3 + weekStart), "week");
  const { year } = getFields(time);
  const first = [year + 1, year, year - 1].map(firstWeekOf).find((start) => start <= week);
  return Math.round((week - (first ?? week)) / WEEK) + 1;
}

const LOCAL_TEXT = /^(\d{4})-(\d\d)-(\d\d)(?:[T ](\d\d):(\d\d)(?::(\d\d)(?:\.\d+)?)?)?$/;

/**
 * Milliseconds of a moment: a number or its digits, local text such as "2026-04-05T10:00:00", or
 * text with an offset. Nothing at all is now; what can't be read is NaN.
 */
export function parse(value: number | string | null | undefined): number {
  if (typeof value === "number") {
    return value;
  }
  if (!value) {
    return now();
  }
  if (/^-?\d+$/.test(value)) {
    // Digits of an address may be more than any date has.
    return new Date(Number(value)).getTime();
  }
  const local = LOCAL_TEXT.exec(value);
  if (!local) {
    return Date.parse(value);
  }
  const [year = 0, month = 0, day = 0, hour = 0, minute = 0, second = 0] = local
    .slice(1)
    .map((digits) => Number(digits ?? 0));
  return fromFields(year, month - 1, day, hour, minute) + second * 1000;
}

/** "2026-04-05T10:00:00": how moments travel to the server. */
export const toLocalText = (time: number) => toLocal(time).toISOString().slice(0, 19);

/** "2026-04-05" */
export const toDateText = (time: number) => toLocal(time).toISOString().slice(0, 10);

const pad = (value: number) => String(value).padStart(2, "0");

/**
 * By the patterns of the dictionaries: D, DD, M, MM, MMM, MMMM, ddd, dddd, YYYY, H, HH, mm, and L
 * for the short date of the language.
 */
export function format(time: number, pattern: string): string {
  const { year, month, day, weekday, hour, minute } = getFields(time);
  const names = getNames(Localizer.getLocale());
  const tokens: Record<string, () => string | number | undefined> = {
    YYYY: () => year,
    MMMM: () => (pattern.includes("D") ? names.monthsOfDays : names.months)[month],
    MMM: () => names.shortMonthsOfDays[month],
    MM: () => pad(month + 1),
    M: () => month + 1,
    DD: () => pad(day),
    D: () => day,
    dddd: () => names.weekdays[weekday],
    ddd: () => names.shortWeekdays[weekday],
    HH: () => pad(hour),
    H: () => hour,
    mm: () => pad(minute),
    L: () => format(time, Localizer.getLocale() === "en" ? "MM/DD/YYYY" : "DD.MM.YYYY"),
  };
  return pattern.replace(/YYYY|M{1,4}|DD?|d{3,4}|HH?|mm|L/g, (token) =>
    String(tokens[token]?.() ?? token),
  );
}
