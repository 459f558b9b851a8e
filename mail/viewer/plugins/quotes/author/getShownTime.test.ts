/*
 * Runs getShownTime in three time zones, west of Greenwich, at UTC and east of it, and checks that
 * the reader's local day and clock show what was written.
 */
import { afterEach, expect, test, vi } from "vitest";
import { getShownTime } from "./getShownTime.ts";

const ts = Date.UTC(2020, 0, 5);
afterEach(() => void vi.unstubAllEnvs());

test.each([
  ["10:00", "10:00"],
  ["9:05 PM", "21:05"],
  ["12:30 pm", "12:30"],
  ["12:30 a.m.", "00:30"],
  ["10:00:27 +0300", "10:00"],
])("%s is shown as %s of the written day, wherever the reader is", (time, shown) => {
  for (const zone of ["America/Los_Angeles", "UTC", "Asia/Tokyo"]) {
    // Dates follow TZ from here on, so it must be set before one is made.
    vi.stubEnv("TZ", zone);
    const local = new Date(getShownTime({ ts, time }) ?? 0);
    expect(`${local.getDate()} ${local.toTimeString().slice(0, 5)}`).toBe(`5 ${shown}`);
  }
});

test("without a time the day is right all the same", () => {
  for (const zone of ["America/Los_Angeles", "UTC", "Asia/Tokyo"]) {
    vi.stubEnv("TZ", zone);
    expect(new Date(getShownTime({ ts }) ?? 0).getDate()).toBe(5);
  }
  // An unknown month leaves no day to show, even with a time.
  expect(getShownTime({ ts: false, time: "10:00" })).toBeUndefined();
});
