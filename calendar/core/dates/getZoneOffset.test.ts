/*
 * Covers Berlin's change to summer time at 01:00 UTC, seconds that must not count, a zone with a
 * half hour and an unknown one.
 */
import { expect, it } from "vitest";
import { getZoneOffset } from "./getZoneOffset.ts";

it.each([
  ["Europe/Berlin", "2024-03-31T00:59:59Z", -60],
  ["Europe/Berlin", "2024-03-31T01:00:00Z", -120],
  ["Europe/Berlin", "2024-07-01T22:00:30Z", -120],
  ["America/St_Johns", "2024-01-01T00:10:00Z", 210],
  ["Atlantis/Port", "2024-01-01T00:00:00Z", undefined],
])("knows the clocks of %s at %s", (zone, time, offset) => {
  expect(getZoneOffset(zone, Date.parse(time))).toBe(offset);
});
