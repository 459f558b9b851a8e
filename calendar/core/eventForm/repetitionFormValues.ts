import { getWeekday, parse } from "../dates/dates.ts";
import {
  EVERY_N_DAY,
  EVERY_NTH_DAY,
  EVERY_NTH_WEEK_DAY,
  type RepetitionFormValues,
  type RepetitionRule,
  WEEKDAYS,
} from "../repetition/repetitionTypes.ts";

/** The name of a day's weekday in the rules of repetitions. */
export const getWeekdayName = (time: number) => WEEKDAYS[getWeekday(time)] ?? "";

/** The editor's values for a rule; what the rule doesn't name gets the defaults for the start. */
export function getRepetitionFormValues(
  start: number,
  rule: RepetitionRule | null,
): RepetitionFormValues {
  const eachOf = (type: RepetitionRule["type"]) => (rule?.type === type ? rule.each : 1);
  const isByWeekday = rule?.type === "monthly-day-weekno";
  return {
    type: toFormType(rule?.type ?? "weekly"),
    dueDate: rule?.dueDate ? parse(rule.dueDate) : null,
    daily: { each: eachOf("daily"), every: EVERY_N_DAY },
    weekly: {
      each: eachOf("weekly"),
      weeklyDays: (rule?.type === "weekly" && rule.weeklyDays) || getWeekdayName(start),
    },
    monthly: {
      eachDay: eachOf("monthly-number"),
      eachWeekDay: eachOf("monthly-day-weekno"),
      monthlyLastweek: isByWeekday && Boolean(rule.monthlyLastweek),
      every: isByWeekday ? EVERY_NTH_WEEK_DAY : EVERY_NTH_DAY,
    },
    yearly: { each: eachOf("yearly") },
  };
}

const toFormType = (type: RepetitionRule["type"]) =>
  type === "monthly-number" || type === "monthly-day-weekno" ? "monthly" : type;
