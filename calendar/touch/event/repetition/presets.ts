/*
 * Builds the ready rules for a start time and finds the one that given form values match. The
 * match is partial: fields that a preset doesn't name, such as the due date, don't count.
 */
import { isMatch } from "es-toolkit/compat";
import { getWeekdayName } from "../../../core/eventForm/repetitionFormValues.ts";
import {
  EVERY_N_DAY,
  EVERY_NTH_DAY,
  type RepetitionFormValues,
} from "../../../core/repetition/repetitionTypes.ts";

type Repetition = Pick<RepetitionFormValues, "type"> & Partial<RepetitionFormValues>;

/** The rules that most events have, for an event that starts then. */
export function getPresets(start: number) {
  // The weekday comes from the start, so a weekly rule matches by the event's own day. For a
  // Friday start "fri" is a preset, while "thu" and "fri,thu" are not.
  const weeklyDays = getWeekdayName(start);
  return [
    { key: "everyDay", value: { type: "daily", daily: { each: 1, every: EVERY_N_DAY } } },
    { key: "everyWeek", value: { type: "weekly", weekly: { each: 1, weeklyDays } } },
    { key: "everyTwoWeeks", value: { type: "weekly", weekly: { each: 2, weeklyDays } } },
    {
      key: "everyMonth",
      value: {
        type: "monthly",
        monthly: { eachDay: 1, eachWeekDay: 1, monthlyLastweek: false, every: EVERY_NTH_DAY },
      },
    },
  ] as const satisfies readonly { key: string; value: Repetition }[];
}

/** The usual rule that a rule is, whenever it ends. */
export const findPreset = (start: number, repetition: RepetitionFormValues) =>
  getPresets(start).find(({ value }) => isMatch(repetition, value));
