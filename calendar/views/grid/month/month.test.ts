/*
 * Checks which weeks a month covers and which day carries its label, for different first weekdays
 * and with weekends shown or hidden.
 */
import { beforeEach, expect, test } from "vitest";
import { parse, setDateConfig, setWeekStart, toDateText } from "../../../core/dates/dates.ts";
import { getMonthLabel } from "./getMonthLabel.ts";
import { getMonthRows } from "./getMonthRows.ts";

beforeEach(() => {
  // Brings weeks back to Monday before each case, since setWeekStart below changes a setting that
  // the cases share.
  setDateConfig({ serverTime: Date.now(), weekStartDay: 1, timezoneOffset: -60 });
});

// 1 December 2026 is a Tuesday, so its first row begins on 30 November; 32 days from there need 5
// rows.
test.each([
  ["2021-02-01", 1, 4, "2021-02-01"],
  ["2026-12-01", 1, 5, "2026-11-30"],
  // 31 days from a Sunday on.
  ["2026-03-01", 1, 6, "2026-02-23"],
  ["2026-03-01", 0, 5, "2026-03-01"],
  ["2026-03-01", 6, 5, "2026-02-28"],
])("the month of %s, weeks from day %i on, has %i rows", (month, weekStart, count, first) => {
  setWeekStart(weekStart);
  const rows = getMonthRows(parse(month));
  expect([rows.length, toDateText(rows[0] ?? 0)]).toEqual([count, first]);
});

// 1 January 2022 is a Saturday: without weekends both month and year move to Monday the 3rd.
test.each([
  ["2027-05-01", true, { year: "", month: "May" }],
  ["2027-05-01", false, null],
  ["2027-05-03", false, { year: "", month: "May" }],
  ["2027-05-03", true, null],
  ["2022-01-01", true, { year: "2022", month: "January" }],
  ["2022-01-03", false, { year: "2022", month: "January" }],
])("the label of %s, with weekends: %s", (day, showWeekends, label) => {
  expect(getMonthLabel(parse(day), showWeekends)).toEqual(label);
});
