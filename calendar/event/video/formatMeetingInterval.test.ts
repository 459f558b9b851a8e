/*
 * Checks the wording of a meeting's time for today, tomorrow and other days, with a fixed clock
 * and English texts.
 */
import { beforeAll, expect, test } from "vitest";
import { parse, setDateConfig } from "../../core/dates/dates.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { formatMeetingInterval } from "./formatMeetingInterval.ts";

beforeAll(async () => {
  await Localizer.load("en");
  // It is still the first of March in Greenwich.
  setDateConfig({ serverTime: Date.UTC(2026, 2, 1, 23, 30), timezoneOffset: -60 });
});

// The clock stands at 00:30 on March 2 local time, so March 1 is already past and gets its date.
test.each([
  ["2026-03-02T23:30:00", "2026-03-03T00:30:00", "23:30 – 00:30 today"],
  ["2026-03-03T00:30:00", "2026-03-03T01:00:00", "00:30 – 01:00 tomorrow"],
  ["2026-03-09T10:00:00", "2026-03-09T11:00:00", "10:00 – 11:00 on Monday March 9"],
  ["2026-03-01T10:00:00", "2026-03-01T11:00:00", "10:00 – 11:00 on Sunday March 1"],
])("from %s to %s is %s", (start, end, text) => {
  expect(formatMeetingInterval(parse(start), parse(end))).toBe(text);
});
