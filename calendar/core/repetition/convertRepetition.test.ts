/*
 * Checks the way from a server rule to the editor's values and back, with the week starting on
 * Monday and a fixed timezone offset. Late evening starts would show a weekday or date taken from
 * the wrong zone.
 */
import { beforeEach, expect, it } from "vitest";
import { parse, setDateConfig } from "../dates/dates.ts";
import { getRepetitionFormValues } from "../eventForm/repetitionFormValues.ts";
import { convertRepetition, type RepetitionRule } from "./convertRepetition.ts";

beforeEach(() => setDateConfig({ weekStartDay: 1, timezoneOffset: 300 }));

it.each<RepetitionRule>([
  { type: "daily", each: 3 },
  { type: "weekly", each: 2, weeklyDays: "mon,wed", dueDate: "2020-06-30" },
  { type: "monthly-number", each: 2 },
  { type: "monthly-day-weekno", each: 3, monthlyLastweek: true },
  { type: "yearly", each: 1, dueDate: "2030-01-01" },
])("gives back the rule $type that was edited", (rule) => {
  // The 25th is both the fourth and the last Wednesday of March 2020, so the choice of the last
  // week survives the round trip.
  const start = parse("2020-03-25T23:00:00");
  expect(convertRepetition(start, getRepetitionFormValues(start, rule))).toEqual(rule);
});

it("writes working days as a week, and an interval that was cleared as 1", () => {
  // A Sunday, hence "sun" as the only day when there is no rule yet.
  const start = parse("2020-03-01T23:30:00");
  const values = getRepetitionFormValues(start, null);
  expect(convertRepetition(start, values)).toEqual({ type: "weekly", each: 1, weeklyDays: "sun" });
  expect(convertRepetition(start, { ...values, type: "yearly", yearly: { each: 0 } }).each).toBe(1);
  const daily = { each: 5, every: "everyWorkDay" } as const;
  expect(convertRepetition(start, { ...values, type: "daily", daily })).toEqual({
    type: "weekly",
    each: 1,
    weeklyDays: "mon,tue,wed,thu,fri",
  });
});

// A week after the 10th or 24th it is still March, so the choice is ignored. After the 25th comes
// 1 April, and the choice decides. The 31st is above 28, so it means the last week even when that
// was not chosen.
it.each([
  ["2020-03-10", true, false],
  ["2020-03-24", true, false],
  ["2020-03-25", true, true],
  ["2020-03-25", false, false],
  ["2020-03-31", false, true],
])("means the last week from %s, when %s is chosen: %s", (date, monthlyLastweek, expected) => {
  const rule = { type: "monthly-day-weekno", each: 1, monthlyLastweek } as const;
  const values = getRepetitionFormValues(parse(date), rule);
  expect(convertRepetition(date, values).monthlyLastweek).toBe(expected);
});

it("gives equal values the same object", () => {
  const start = parse("2020-03-25");
  const convert = (time: number) => convertRepetition(time, getRepetitionFormValues(start, null));
  expect(convert(start)).toBe(convert(start));
  // The start is part of the key, to the millisecond.
  expect(convert(start)).not.toBe(convert(start + 1));
});
