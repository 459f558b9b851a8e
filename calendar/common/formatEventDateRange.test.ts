/*
 * Checks the wording of an event's time in two languages, for one day and several, with hours and
 * without.
 */
import { beforeAll, expect, test } from "vitest";
import { parse, setDateConfig } from "../core/dates/dates.ts";
import { Localizer } from "../core/texts/Localizer.ts";
import { formatEventDateRange } from "./formatEventDateRange.ts";

beforeAll(() => setDateConfig({ timezoneOffset: -180 }));

// Equal times are shown once, without a dash. The end of an all-day event is its last day, shown
// as it is.
test.each([
  ["en", "2025-03-25T10:00", "2025-03-25T10:00", false, "Tuesday, March 25, 10:00"],
  ["en", "2025-03-25T10:00", "2025-03-25T11:30", false, "Tuesday, March 25, 10:00 — 11:30"],
  ["ru", "2025-03-25T10:00", "2025-03-25T11:30", false, "Вторник, 25 марта, 10:00 — 11:30"],
  ["en", "2025-03-25T23:00", "2025-03-26T01:00", false, "23:00, 03/25/2025 — 01:00, 03/26/2025"],
  ["en", "2025-03-25T00:00", "2025-03-25T00:00", true, "All day, 03/25/2025"],
  ["en", "2025-03-25T00:00", "2025-03-27T00:00", true, "From 03/25/2025 to 03/27/2025"],
])("%s: %s to %s", async (language, start, end, isAllDay, text) => {
  // The formatter reads the language that was loaded last.
  await Localizer.load(language);
  expect(formatEventDateRange(parse(start), parse(end), isAllDay)).toBe(text);
});
