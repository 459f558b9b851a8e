/*
 * Checks which days a grid shows and whose grid an address names. The ranges go through the
 * selector, with its memoized result, rather than straight to the calculation behind it.
 */
import { beforeEach, expect, it } from "vitest";
import { parse, setDateConfig, setWeekStart, toDateText } from "../dates/dates.ts";
import { GridState } from "./GridState.ts";
import { findGridPerson } from "./gridPerson.ts";
import { getGridRange } from "./selectors.ts";

// Set anew before each test, since one below moves the start of the week to Sunday.
beforeEach(() => setDateConfig({ weekStartDay: 1, timezoneOffset: -180 }));

const getDays = (currentView: "day" | "week" | "month", date: string, delta?: number) => {
  const grid = new GridState({ currentView, showDate: parse(date) });
  const { start, end } = getGridRange({ grid }, delta === undefined ? undefined : { delta });
  return [toDateText(start), toDateText(end)];
};

// January 31 moved by one month has to land in February, not March. February 2026 runs from a
// Sunday to a Saturday, so its whole weeks reach from January 26 to March 1.
it.each([
  ["month", "2026-06-10", 0, "2026-06-01", "2026-07-05"],
  ["month", "2026-01-31", 1, "2026-01-26", "2026-03-01"],
  ["week", "2026-04-05", 0, "2026-03-30", "2026-04-05"],
  ["week", "2026-04-05", -1, "2026-03-23", "2026-03-29"],
  ["day", "2026-04-05", 1, "2026-04-06", "2026-04-06"],
] as const)("shows the %s of %s moved by %i", (view, date, delta, start, end) => {
  expect(getDays(view, date, delta)).toEqual([start, end]);
});

it("shows the other week at once when weeks begin on another day", () => {
  expect(getDays("week", "2026-04-05")).toEqual(["2026-03-30", "2026-04-05"]);
  // View, date and delta stay the same here, so only the week start among the selector's inputs
  // makes it calculate again.
  setWeekStart(0);
  expect(getDays("week", "2026-04-05")).toEqual(["2026-04-05", "2026-04-11"]);
});

it.each([
  ["/week/anna", { login: "anna" }],
  ["/month/a@b@room.example", { login: "a@b", email: "a@b@room.example" }],
  ["/week/create", null],
  ["/week", null],
  ["/schedule/anna", null],
])("finds whose grid %s shows", (pathname, person) => {
  expect(findGridPerson(pathname)).toEqual(person);
});
