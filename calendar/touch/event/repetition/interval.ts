/*
 * Reads and writes the interval of a repetition in the branch of the form values that its type
 * names.
 */
import type { RepetitionFormValues } from "../../../core/repetition/repetitionTypes.ts";

/** How many days, weeks, months or years lie between two events. */
export const getInterval = (repetition: RepetitionFormValues): number =>
  repetition.type === "monthly" ? repetition.monthly.eachDay : repetition[repetition.type].each;

/**
 * Returns a patch with one branch, to be merged over the rule. The branch is copied first, so that
 * its other settings, such as the weekdays, survive the merge.
 */
export function setInterval(
  repetition: RepetitionFormValues,
  each: number,
): Partial<RepetitionFormValues> {
  const { type, daily, weekly, monthly } = repetition;
  switch (type) {
    case "daily":
      return { daily: { ...daily, each } };
    case "weekly":
      return { weekly: { ...weekly, each } };
    case "monthly":
      return { monthly: { ...monthly, eachDay: each, eachWeekDay: each } };
    case "yearly":
      return { yearly: { each } };
  }
}
