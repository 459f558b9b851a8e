/*
 * Checks on five dates of 2023 which week of its month a day falls in and whether that week may
 * also be called the last.
 */
import { beforeAll, expect, test } from "vitest";
import { parse, setDateConfig } from "../../core/dates/dates.ts";
import { getMonthlyChoices } from "./monthlyChoices.ts";

beforeAll(() => setDateConfig({ timezoneOffset: -180 }));

// March 24 plus a week is still March; March 25 plus a week is April 1.
test.each([
  ["2023-03-17", { week: 3, isFifth: false, mayBeLast: false }],
  ["2023-03-24", { week: 4, isFifth: false, mayBeLast: false }],
  ["2023-03-25", { week: 4, isFifth: false, mayBeLast: true }],
  ["2023-02-28", { week: 4, isFifth: false, mayBeLast: true }],
  ["2023-03-31", { week: 5, isFifth: true, mayBeLast: false }],
])("on %s an event can repeat in %o", (date, choices) => {
  expect(getMonthlyChoices(parse(`${date}T00:30:00`))).toMatchObject(choices);
});
