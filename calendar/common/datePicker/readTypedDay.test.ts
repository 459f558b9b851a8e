/*
 * Checks how short typed dates get their year and their order of day and month.
 */
import { expect, it } from "vitest";
import { readTypedDay } from "./readTypedDay.ts";

// "3.1." goes to 2027: from October 20, 2026 that January is 75 days away, the one before 290.
it.each([
  ["15.06", true, "2026-06-15"],
  ["6/15", false, "2026-06-15"],
  ["3.1.", true, "2027-01-03"],
  ["15.06.27", true, "2027-06-15"],
  ["06/15/2027", false, "2027-06-15"],
  ["15.06.2027", false, "2027-06-15"],
  ["06/15", true, "2026-06-15"],
  ["31.06", true, undefined],
  ["15.06.202", true, undefined],
  ["15", true, undefined],
  ["2 ropes for 10", false, undefined],
])("reads %s", (text, isDayFirst, expected) => {
  const day = readTypedDay(text, isDayFirst, new Date(2026, 9, 20));
  expect(day && [day.getFullYear(), day.getMonth() + 1, day.getDate()]).toEqual(
    expected?.split("-").map(Number),
  );
});
