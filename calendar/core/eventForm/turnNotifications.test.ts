/*
 * Checks how reminders made for timed events become whole-day ones: full days are kept, part days
 * dropped, equal results merged.
 */
import { expect, it } from "vitest";
import type { EventNotification } from "../events/EventData.ts";
import { turnLayerNotifications } from "./turnNotifications.ts";

const toReminders = (offsets: string): EventNotification[] =>
  offsets.split(" ").map((offset) => ({ channel: "email", offset }));

it.each([
  ["0m", "540m"],
  ["-15m -1440m", "540m -900m"],
  ["-2160m -10080m", "-900m -9540m"],
  // "23 hours" and "1 day before"
  ["-1380m -1440m", "540m -900m"],
  ["-15m -60m -1440m", "540m -900m"],
  ["540m", "540m"],
])("reminds of a whole day by %s at %s", (own, offsets) => {
  // -2160m is a day and a half: one day stays, and 540 - 1440 gives -900m.
  expect(turnLayerNotifications(toReminders(own), true).to).toEqual(toReminders(offsets));
});
