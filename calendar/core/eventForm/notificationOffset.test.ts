/*
 * Checks that each offset reads as the right text and that parsing and building it again gives the
 * same string.
 */
import { beforeAll, expect, it } from "vitest";
import { Localizer } from "../texts/Localizer.ts";
import {
  buildNotificationOffset,
  formatNotificationOffset,
  parseNotificationOffset,
} from "./notificationOffset.ts";

beforeAll(() => Localizer.load("en"));

// For an all-day event "-900m" splits into 540 minutes, which is 09:00, and the 1440 back to the
// day before. "-90m" stays in minutes because it isn't a whole number of hours.
it.each([
  ["0m", false, "at time of event"],
  ["-15m", false, "15 minutes before"],
  ["-90m", false, "90 minutes before"],
  ["-120m", false, "2 hours before"],
  ["-4320m", false, "3 days before"],
  ["-10080m", false, "1 week before"],
  ["0m", true, "at 00:00 on day of event"],
  ["540m", true, "at 09:00 on day of event"],
  ["-60m", true, "at 23:00 1 day before"],
  ["-900m", true, "at 09:00 1 day before"],
  ["-9540m", true, "at 09:00 1 week before"],
  ["-19530m", true, "at 10:30 2 weeks before"],
])("reads %s (of an all-day event: %s) and writes it back", (offset, isAllDay, text) => {
  expect(formatNotificationOffset(offset, isAllDay)).toBe(text);
  expect(buildNotificationOffset(parseNotificationOffset(offset, isAllDay), isAllDay)).toBe(offset);
});
