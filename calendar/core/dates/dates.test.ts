/*
 * Checks the date arithmetic at fixed offsets, so that the results don't depend on the zone of the
 * machine. The offset, the first day of the week and the skew are variables of dates.ts, shared by
 * the tests and set again before each; the language is not, so the test that changes it puts it
 * back.
 */
import { beforeEach, describe, expect, it, vi } from "vitest";
import { Localizer } from "../texts/Localizer.ts";
import {
  add,
  DAY,
  daysBetween,
  format,
  getWeekNumber,
  now,
  parse,
  setDateConfig,
  setWeekStart,
  startOf,
  toDateText,
  toLocalText,
} from "./dates.ts";

// Three hours east of Greenwich: 10:00 local is 07:00 UTC. Leaving out `serverTime` also brings
// the skew back to 0.
beforeEach(() => setDateConfig({ weekStartDay: 1, timezoneOffset: -180 }));

it("follows the server's clock", () => {
  vi.useFakeTimers({ now: 10_000_000 });
  // The skew is 10,000,000 - 6,400,000 = 3,600,000; a second later 10,001,000 less that gives
  // 6,401,000.
  setDateConfig({ serverTime: 6_400_000, timezoneOffset: 0 });
  vi.advanceTimersByTime(1000);
  expect(now()).toBe(6_401_000);
  vi.useRealTimers();
});

it("reads moments in all of their forms", () => {
  const moment = Date.UTC(2026, 3, 5, 7, 0);
  for (const form of [moment, `${moment}`, "2026-04-05T10:00:00", "2026-04-05T07:00:00Z"]) {
    expect(parse(form)).toBe(moment);
  }
  expect(parse("2026-04-05")).toBe(moment - 10 * 3_600_000);
  expect(parse("someday")).toBeNaN();
  expect(parse("999999999999999999")).toBeNaN();
});

it("keeps days of 24 hours where clocks would change", () => {
  setDateConfig({ weekStartDay: 1, timezoneOffset: -60 });
  const sunday = parse("2026-03-29");
  expect(toLocalText(sunday + DAY)).toBe("2026-03-30T00:00:00");
  // Both ends go back to their midnights first, so 23:59 adds nothing.
  expect(daysBetween(sunday, parse("2026-04-05T23:59:00"))).toBe(7);
});

it.each([
  ["2026-03-31T22:30:00", 1, "month", "2026-04-30T22:30:00"],
  ["2024-01-31T10:00:00", 1, "month", "2024-02-29T10:00:00"],
  ["2024-02-29T10:00:00", 1, "year", "2025-02-28T10:00:00"],
  ["2026-01-15T10:00:00", -2, "month", "2025-11-15T10:00:00"],
  ["2026-01-01T00:30:00", -1, "day", "2025-12-31T00:30:00"],
] as const)("moves %s by %i %s", (from, amount, unit, to) => {
  // For 31 March plus a month, April's last day limits 31 to 30, and the 22:30 is added back
  // afterwards.
  expect(toLocalText(add(parse(from), amount, unit))).toBe(to);
});

describe("weeks", () => {
  it.each([
    // From which day, of which date, its beginning, its number.
    [1, "2026-01-01", "2025-12-29", 1],
    [1, "2021-01-03", "2020-12-28", 53],
    [1, "2024-12-30", "2024-12-30", 1],
    [0, "2026-01-03", "2025-12-28", 1],
    [0, "2026-01-04", "2026-01-04", 2],
  ])("that begin on day %i: %s", (weekStart, date, beginning, number) => {
    setWeekStart(weekStart);
    expect(toDateText(startOf(parse(date), "week"))).toBe(beginning);
    // 3 January 2021 lies in the week of 28 December. Week 1 of 2021 starts later, on 4 January,
    // so the count runs from 30 December 2019: 52 weeks on, number 53.
    expect(getWeekNumber(parse(date))).toBe(number);
  });
});

it("writes dates by the patterns of each language", () => {
  const time = parse("2026-03-05T09:07:00");
  expect(format(time, "dddd, MMMM D, YYYY HH:mm")).toBe("Thursday, March 5, 2026 09:07");
  expect(format(time, "ddd, MMM D")).toBe("Thu, Mar 5");
  expect(format(time, "HH:mm, L")).toBe("09:07, 03/05/2026");
  Localizer.setLocale("ru");
  // A D in the pattern picks the form of the month beside a day: "марта" here, but "март" for
  // "MMMM YYYY".
  expect(format(time, "ddd, D MMMM")).toBe("чт, 5 марта");
  expect(format(time, "dddd, D MMM")).toBe("четверг, 5 мар.");
  expect(format(time, "MMMM YYYY")).toBe("март 2026");
  expect(format(time, "L")).toBe("05.03.2026");
  Localizer.setLocale("en");
});
