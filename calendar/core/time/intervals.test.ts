/*
 * Checks the interval arithmetic of the timeline in hours of one fixed day: `make` turns hours
 * into moments, and `toHours` turns results back, so that expectations read as a clock does.
 */
import { beforeEach, expect, it } from "vitest";
import { HOUR, parse, setDateConfig } from "../dates/dates.ts";
import {
  getIntervalGaps,
  groupTimelineIntervals,
  intersectIntervals,
  mergeIntervals,
  prepareTimelineIntervals,
} from "./intervals.ts";

beforeEach(() => setDateConfig({ timezoneOffset: -180 }));

/**
 * A function, so that the date is parsed after `beforeEach` has set the zone.
 */
const day = () => parse("2026-04-06");
const make = (...hours: [number, number][]) =>
  hours.map(([start, end]) => ({ start: day() + start * HOUR, end: day() + end * HOUR }));
const toHours = (intervals: { start: number; end: number }[]) =>
  intervals.map(({ start, end }) => [(start - day()) / HOUR, (end - day()) / HOUR]);

it("clips what reaches into the shown hours", () => {
  // The first interval comes as text, the way a server may send it, and must be parsed before it
  // is compared.
  const intervals = [
    { start: "2026-04-06T07:00:00", end: "2026-04-06T09:00:00", eventId: 1 },
    ...make([6, 8], [23, 25], [24, 26], [2, 30]),
  ];
  const { anna = [] } = prepareTimelineIntervals([{ email: "anna", intervals }], day());
  const clipped = anna.map(({ clippedStart, clippedEnd }) => ({
    start: clippedStart,
    end: clippedEnd,
  }));
  // The shown hours are 8 to 24. 6–8 and 24–26 only touch them and drop out; 23–25 is cut to
  // 23–24, and 2–30 to 8–24.
  expect(toHours(clipped)).toEqual([
    [8, 9],
    [23, 24],
    [8, 24],
  ]);
  expect(anna[0]).toMatchObject({ eventId: 1 });
});

it("marks the ends of intervals that touch or overlap", () => {
  const { anna = [] } = prepareTimelineIntervals(
    [{ email: "anna", intervals: make([11, 12], [9, 10], [14, 15], [9.5, 11]) }],
    day(),
  );
  const marks = groupTimelineIntervals(anna).map(({ isFirstOfGroup, isLastOfGroup }) => [
    isFirstOfGroup,
    isLastOfGroup,
  ]);
  // Sorted, the runs are 9–12 and 14–15. 9.5–11 lies within the first and bears neither mark.
  expect(marks).toEqual([
    [true, false],
    [false, false],
    [false, true],
    [true, true],
  ]);
});

it("merges, intersects and finds what is free", () => {
  const given = make([10, 11], [9, 10], [14, 16], [14, 15]);
  const merged = mergeIntervals(given);
  expect(toHours(merged)).toEqual([
    [9, 11],
    [14, 16],
  ]);
  // The input must keep its order: merging sorts a copy.
  expect(toHours(given)[0]).toEqual([10, 11]);
  expect(toHours(intersectIntervals(merged, make([8, 9], [10, 15])))).toEqual([
    [10, 11],
    [14, 15],
  ]);
  const [{ start, end } = { start: 0, end: 0 }] = make([9, 18]);
  // Starts 9, 14, 18 are paired with ends 9, 11, 16; the empty 9–9 is dropped.
  expect(toHours(getIntervalGaps(merged, start, end))).toEqual([
    [11, 14],
    [16, 18],
  ]);
  expect(toHours(getIntervalGaps([], start, end))).toEqual([[9, 18]]);
});
