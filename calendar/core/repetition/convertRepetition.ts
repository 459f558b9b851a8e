import { DAY, getFields, parse, toDateText } from "../dates/dates.ts";
import {
  EVERY_NTH_DAY,
  EVERY_WORK_DAY,
  type RepetitionFormValues,
  type RepetitionRule,
  WORK_DAYS,
} from "./repetitionTypes.ts";

export type { RepetitionFormValues, RepetitionRule };

const rules = new Map<string, RepetitionRule>();

/** The server's rule. Equal values give the very same object, which nobody may change. */
export function convertRepetition(
  start: number | string,
  repetition: RepetitionFormValues,
): RepetitionRule {
  const key = `${parse(start)} ${JSON.stringify(repetition)}`;
  const rule = rules.get(key) ?? {
    ...makeRule(parse(start), repetition),
    ...(repetition.dueDate && { dueDate: toDateText(parse(repetition.dueDate)) }),
  };
  rules.set(key, rule);
  return rule;
}

function makeRule(
  start: number,
  { type, daily, weekly, monthly, yearly }: RepetitionFormValues,
): RepetitionRule {
  switch (type) {
    case "daily":
      // The server has no rule for working days.
      return daily.every === EVERY_WORK_DAY
        ? { type: "weekly", each: 1, weeklyDays: WORK_DAYS }
        : { type, each: daily.each || 1 };
    case "weekly":
      return { type, each: weekly.each || 1, weeklyDays: weekly.weeklyDays };
    case "monthly":
      return monthly.every === EVERY_NTH_DAY
        ? { type: "monthly-number", each: monthly.eachDay || 1 }
        : {
            type: "monthly-day-weekno",
            each: monthly.eachWeekDay || 1,
            monthlyLastweek: isLastWeek(start, monthly.monthlyLastweek),
          };
    case "yearly":
      return { type, each: yearly.each || 1 };
  }
}

/** Only the fourth weekday of its kind that is the last one, too, leaves a choice. */
function isLastWeek(start: number, isChosen: boolean): boolean {
  const { day, month } = getFields(start);
  return getFields(start + 7 * DAY).month !== month && (day > 28 || isChosen);
}
