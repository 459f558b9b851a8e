/*
 * Expands a repeating event into the concrete spans that touch a wanted span. getOccurrences walks
 * from midnight to midnight, takes the first day as it is and asks isRepeatedOn about later ones.
 * Both count in whole multiples of DAY, which works because sample times know no clock changes.
 */
import type { RepetitionRule } from "../../../calendar/core/repetition/repetitionTypes.ts";
import { DAY, fromText, getWeekday, type Span, startOfDay, startOfWeek } from "./time.ts";

const WEEKDAYS = ["mon", "tue", "wed", "thu", "fri", "sat", "sun"];

interface Day {
  /** Of all time. */
  month: number;
  date: number;
}

function getDay(time: number): Day {
  const day = new Date(time);
  // Months are numbered across years, so December and the January after it differ by 1.
  return { month: day.getUTCFullYear() * 12 + day.getUTCMonth(), date: day.getUTCDate() };
}

/**
 * True for the last seven days of a month: a week after 24 June is 1 July, while a week after 23
 * June is still June.
 */
const isLastOfMonth = (day: number) => getDay(day + 7 * DAY).month !== getDay(day).month;

/** Whether a series that began on one day has an occurrence on a later one. */
function isRepeatedOn(rule: RepetitionRule, first: number, day: number): boolean {
  const { type, each, weeklyDays = "", monthlyLastweek } = rule;
  const [one, other] = [getDay(first), getDay(day)];
  const months = other.month - one.month;
  switch (type) {
    case "daily":
      return ((day - first) / DAY) % each === 0;
    case "weekly":
      // Weeks are counted from Monday to Monday: with `each` at 2, a series begun on Wednesday the
      // 10th includes Monday the 22nd, though only twelve days lie between.
      return (
        weeklyDays.split(",").includes(WEEKDAYS[getWeekday(day)] ?? "") &&
        ((startOfWeek(day) - startOfWeek(first)) / (7 * DAY)) % each === 0
      );
    case "monthly-number":
      return one.date === other.date && months % each === 0;
    case "monthly-day-weekno":
      return (
        getWeekday(first) === getWeekday(day) &&
        months % each === 0 &&
        (monthlyLastweek
          ? isLastOfMonth(day)
          : Math.ceil(one.date / 7) === Math.ceil(other.date / 7))
      );
    case "yearly":
      return one.date === other.date && months % (12 * each) === 0;
  }
}

export interface Series extends Span {
  repetition: RepetitionRule | null;
  /** Starts of occurrences that were deleted, or that live on apart from their series. */
  missing: readonly number[];
}

/** The occurrences that touch a span, the earliest first. */
export function getOccurrences({ start, end, repetition, missing }: Series, span: Span): Span[] {
  const length = end - start;
  const firstDay = startOfDay(start);
  const dueDay = repetition?.dueDate ? fromText(repetition.dueDate) : Number.POSITIVE_INFINITY;
  const lastDay = repetition ? dueDay : firstDay;
  const found: Span[] = [];
  // Steps back by one length, so that an occurrence which began earlier but reaches into the span
  // is found.
  const from = Math.max(firstDay, startOfDay(span.start - length));
  for (let day = from; day < span.end && day <= lastDay; day += DAY) {
    // The first day counts even where the rule itself would not name it.
    const isOn = day === firstDay || (repetition && isRepeatedOn(repetition, firstDay, day));
    const at = day + start - firstDay;
    if (isOn && at < span.end && at + length > span.start && !missing.includes(at)) {
      found.push({ start: at, end: at + length });
    }
  }
  return found;
}
