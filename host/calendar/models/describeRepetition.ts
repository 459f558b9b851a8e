/*
 * Puts a repetition rule into words, in English or Russian: the interval, then the days in
 * brackets, then the last date. The words for intervals come from a table, while names of days and
 * months come from `Intl`.
 */
import {
  type RepetitionRule,
  WEEKDAYS,
} from "../../../calendar/core/repetition/repetitionTypes.ts";
import { DAY, fromText } from "../sample/time.ts";

type Language = "en" | "ru";
type Unit = "day" | "week" | "month" | "year";

const units: Record<RepetitionRule["type"], Unit> = {
  daily: "day",
  weekly: "week",
  "monthly-number": "month",
  "monthly-day-weekno": "month",
  yearly: "year",
};

/** For one, and for more; Russian has short words that no number changes. */
const intervals: Record<Language, Record<Unit, [string, string]>> = {
  en: {
    day: ["every day", "every # days"],
    week: ["every week", "every # weeks"],
    month: ["every month", "every # months"],
    year: ["every year", "every # years"],
  },
  ru: {
    day: ["каждый день", "раз в # дн."],
    week: ["каждую неделю", "раз в # нед."],
    month: ["каждый месяц", "раз в # мес."],
    year: ["каждый год", "раз в # г."],
  },
};

const until = { en: ", until ", ru: ", до " };
/** A Sunday. */
const SUNDAY = fromText("2026-03-01");

/** What follows "Repeats". */
export function describeRepetition(start: number, rule: RepetitionRule, locale = "en"): string {
  const language = locale === "ru" ? "ru" : "en";
  // Prints in UTC, so that the time zone of the machine can't shift the day.
  const print = (time: number, options: Intl.DateTimeFormatOptions) =>
    new Intl.DateTimeFormat(language, { ...options, timeZone: "UTC" }).format(time);
  const { type, each, weeklyDays = "", dueDate } = rule;
  const [one, more] = intervals[language][units[type]];
  // Counts days on from a Sunday, so `WEEKDAYS` must begin with Sunday. The names come out in its
  // order, not in that of the rule.
  const days = WEEKDAYS.flatMap((name, weekday) =>
    weeklyDays.includes(name) ? print(SUNDAY + weekday * DAY, { weekday: "long" }) : [],
  );
  const details: Record<RepetitionRule["type"], string> = {
    daily: "",
    weekly: days.join(", "),
    "monthly-number": print(start, { day: "numeric" }),
    "monthly-day-weekno": print(start, { weekday: "long" }),
    yearly: print(start, { day: "numeric", month: "long" }),
  };
  // A daily rule has no detail, and the empty text passes through without brackets.
  const detail = details[type] && ` (${details[type]})`;
  const end = dueDate ? until[language] + print(fromText(dueDate), { dateStyle: "long" }) : "";
  // A weekly rule for Mondays with `each` 2 gives "every 2 weeks (Monday)"; with 1 it gives "every
  // week (Monday)".
  return (each > 1 ? more.replace("#", String(each)) : one) + detail + end;
}
