/*
 * Checks that presets are recognised within full form values and that an interval is changed in
 * the right branch. The cases lay a patch over the same initial values of one Friday event, so
 * what a patch leaves out keeps its default.
 */
import { expect, it } from "vitest";
import { fromFields, setDateConfig } from "../../../core/dates/dates.ts";
import { getRepetitionFormValues } from "../../../core/eventForm/repetitionFormValues.ts";
import type { RepetitionFormValues } from "../../../core/repetition/repetitionTypes.ts";
import { setInterval } from "./interval.ts";
import { findPreset, getPresets } from "./presets.ts";

setDateConfig({ timezoneOffset: -180, weekStartDay: 1 });

/**
 * Months count from zero here: 12 June 2026 is a Friday, 12 May is not.
 */
const friday = fromFields(2026, 5, 12, 10);
const initial: RepetitionFormValues = getRepetitionFormValues(friday, null);
const weekly = (each: number, weeklyDays: string): Partial<RepetitionFormValues> => ({
  type: "weekly",
  weekly: { each, weeklyDays },
});

// A patch replaces a branch whole. Those with a bare type rely on the defaults having an interval
// of 1.
it.each<[changes: Partial<RepetitionFormValues>, preset: string | undefined]>([
  [{ type: "daily" }, "everyDay"],
  [{ type: "daily", daily: { each: 1, every: "everyWorkDay" } }, undefined],
  [weekly(1, "fri"), "everyWeek"],
  [weekly(2, "fri"), "everyTwoWeeks"],
  [weekly(3, "fri"), undefined],
  [weekly(1, "thu"), undefined],
  [weekly(1, "fri,thu"), undefined],
  [{ type: "monthly" }, "everyMonth"],
  [{ type: "monthly", dueDate: friday }, "everyMonth"],
  [{ type: "yearly" }, undefined],
])("takes %o for the usual rule %s", (changes, preset) => {
  expect(findPreset(friday, { ...initial, ...changes })?.key).toBe(preset);
});

// Whole presets are compared, keys included, so one hidden behind an earlier match would show.
it("finds each usual rule again that was chosen", () => {
  const chosen = getPresets(friday).map(({ value }) =>
    findPreset(friday, { ...initial, ...value }),
  );
  expect(chosen).toEqual(getPresets(friday));
});

it("changes the interval of the rule's own kind, and nothing else of it", () => {
  const rule = { ...initial, ...weekly(1, "thu,fri") };
  expect(setInterval(rule, 4)).toEqual({ weekly: { each: 4, weeklyDays: "thu,fri" } });
  // A rule by the day of the month and one by its weekday share it.
  expect(setInterval({ ...initial, type: "monthly" }, 2)).toMatchObject({
    monthly: { eachDay: 2, eachWeekDay: 2 },
  });
});
