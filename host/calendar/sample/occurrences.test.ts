/*
 * Checks on which days `getOccurrences` lets a series happen. A table of rules runs through one
 * test, which builds an hour-long series from the first day and compares the dates of the starts
 * found. A second test covers the edge of the span and starts that are marked as missing.
 */
import { expect, it } from "vitest";
import type { RepetitionRule } from "../../../calendar/core/repetition/repetitionTypes.ts";
import { getOccurrences } from "./occurrences.ts";
import { fromText, HOUR, toDate } from "./time.ts";

interface Case {
  title: string;
  first: string;
  rule: RepetitionRule;
  /**
   * Where the search begins, if not on the first day of the series.
   */
  from?: string;
  /**
   * The search ends at the midnight that begins this day, so an occurrence at 10:00 on it isn't
   * found.
   */
  to: string;
  days: string[];
}

/**
 * 4 March 2026 is a Wednesday. Every second week keeps Sunday the 8th, which ends the same week,
 * skips the 9th to the 15th and goes on with the 18th and 22nd. 25 March is both the fourth and
 * the last Wednesday of its month, so only `monthlyLastweek` decides whether April gives the 22nd
 * or the 29th.
 */
const cases: Case[] = [
  {
    title: "every third day",
    first: "2026-02-26",
    rule: { type: "daily", each: 3 },
    to: "2026-03-08",
    days: ["2026-02-26", "2026-03-01", "2026-03-04", "2026-03-07"],
  },
  {
    title: "every second week, its Sundays too, from weeks that begin on Monday",
    first: "2026-03-04",
    rule: { type: "weekly", each: 2, weeklyDays: "wed,sun" },
    to: "2026-03-23",
    days: ["2026-03-04", "2026-03-08", "2026-03-18", "2026-03-22"],
  },
  {
    title: "until its last day, which counts",
    first: "2026-03-02",
    rule: { type: "weekly", each: 1, weeklyDays: "mon", dueDate: "2026-03-16" },
    to: "2026-04-30",
    days: ["2026-03-02", "2026-03-09", "2026-03-16"],
  },
  {
    title: "only in months that have the day",
    first: "2026-01-31",
    rule: { type: "monthly-number", each: 1 },
    to: "2026-05-31",
    days: ["2026-01-31", "2026-03-31"],
  },
  {
    title: "on the fourth Wednesday",
    first: "2026-03-25",
    rule: { type: "monthly-day-weekno", each: 1, monthlyLastweek: false },
    to: "2026-05-01",
    days: ["2026-03-25", "2026-04-22"],
  },
  {
    title: "on the last Wednesday",
    first: "2026-03-25",
    rule: { type: "monthly-day-weekno", each: 1, monthlyLastweek: true },
    to: "2026-05-01",
    days: ["2026-03-25", "2026-04-29"],
  },
  {
    title: "every year, seen from afar",
    first: "2020-06-13",
    rule: { type: "yearly", each: 2 },
    from: "2025-01-01",
    to: "2029-01-01",
    days: ["2026-06-13", "2028-06-13"],
  },
];

// A case without `from` starts its search at the first midnight, ten hours before the series
// begins.
it.each(cases)("repeats $title", ({ first, rule, from = first, to, days }) => {
  const start = fromText(first) + 10 * HOUR;
  const series = { start, end: start + HOUR, repetition: rule, missing: [] };
  const found = getOccurrences(series, { start: fromText(from), end: fromText(to) });
  expect(found.map((occurrence) => toDate(occurrence.start))).toEqual(days);
});

it("finds what began the evening before, and leaves out what is missing", () => {
  const start = fromText("2026-03-02T22:00");
  const series = {
    start,
    end: start + 4 * HOUR,
    repetition: { type: "daily" as const, each: 1 },
    missing: [fromText("2026-03-05T22:00")],
  };
  // The span holds two whole days. The occurrence of the 4th lasts until 02:00 on the 5th and so
  // reaches into it, the 5th is missing, the 6th begins inside, and the 7th begins at 22:00, after
  // the end.
  const span = { start: fromText("2026-03-05"), end: fromText("2026-03-07") };
  expect(getOccurrences(series, span).map((occurrence) => toDate(occurrence.start))).toEqual([
    "2026-03-04",
    "2026-03-06",
  ]);
});
