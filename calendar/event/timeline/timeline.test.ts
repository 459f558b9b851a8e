/*
 * Checks the calculations behind the timeline without drawing anything: places in percent, times
 * under a pointer, stretching, overlaps, offers, the coloured strip and the wording of times. The
 * cases are tables of short texts such as "9:30-11", which `at` and `span` turn into times of one
 * fixed day. The clock is set an hour east of Greenwich beforehand, so a mix-up of local time and
 * UTC would show.
 */
import { beforeAll, describe, expect, test } from "vitest";
import { HOUR, MINUTE, parse, setDateConfig } from "../../core/dates/dates.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { bandTimeText } from "./bandTimeText.ts";
import { busyStrip } from "./busyStrip.ts";
import { intervalsOverlap } from "./overlaps.ts";
import { getTimelineIntervalStyle, getTimelineTimeByOffset } from "./position.ts";
import { type Side, stretchBooking } from "./stretchBooking.ts";
import { trimBookingOffer } from "./trimBookingOffer.ts";
import type { Interval } from "./types.ts";

beforeAll(async () => {
  setDateConfig({ timezoneOffset: -60 });
  await Localizer.load("en");
});

/**
 * Midnight of March 10 by the clock set above.
 */
const DAY = Date.UTC(2026, 2, 9, 23);

/** "9:30" of the shown day; "25:00" is an hour into the next. */
function at(text: string): number {
  // "9" has no second part, so its minutes are 0.
  const [hours, minutes = 0] = text.split(":").map(Number);
  return DAY + (hours ?? 0) * HOUR + minutes * MINUTE;
}

/** "9:30-11" */
function span(text: string): Interval {
  // Without a dash the end is the start: "10" is a moment with no length.
  const [start = "", end = start] = text.split("-");
  return { start: at(start), end: at(end) };
}

// Sixteen hours are shown, 6.25% each: 10-11 begins two hours after 8, at 12.5%, and ends 13 hours
// before 24, at 81.25% from the right. What lies wholly outside is pressed to an edge with no
// width.
test.each([
  ["10-11", "12.5%", "81.25%"],
  ["9:15-10:45", "7.8125%", "82.8125%"],
  ["7-9", "0%", "93.75%"],
  ["23-25", "93.75%", "0%"],
  ["6-7", "0%", "100%"],
  ["25-26", "100%", "0%"],
  ["10:30", "15.625%", "84.375%"],
])("%s lies between %s and %s", (interval, left, right) => {
  expect(getTimelineIntervalStyle(span(interval), DAY)).toEqual({ left, right });
});

/**
 * An hour takes 62.5 pixels here, so 10 o'clock lies at 585 + 125 = 710.
 */
const geometry = { timelineLeft: 585, timelineWidth: 1000 };

test.each([
  [584, "8", "8"],
  [709, "9:45", "10"],
  [710, "10", "10"],
  [711, "10", "10:15"],
  [740, "10:15", "10:30"],
  [1600, "24", "24"],
])("at %d pixels it is %s or %s", (x, floor, ceil) => {
  const getTime = (rounding: "floor" | "ceil") =>
    getTimelineTimeByOffset(x, DAY, geometry.timelineLeft, geometry.timelineWidth, rounding);
  expect([getTime("floor"), getTime("ceil")]).toEqual([at(floor), at(ceil)]);
});

// A pixel is 0.4 minutes at this width. 499 and 501 are 9:59.6 and 10:00.4 and both round to
// 10:00; 502 is 10:00.8, which rounds to 10:01 and so goes up to 10:15.
test("a pointer that almost meets the line of an hour means this hour", () => {
  const getTime = (x: number, rounding: "floor" | "ceil") =>
    getTimelineTimeByOffset(x, DAY, 200, 2400, rounding);
  expect([getTime(499, "floor"), getTime(501, "ceil")]).toEqual([at("10"), at("10")]);
  expect(getTime(502, "ceil")).toBe(at("10:15"));
});

// Pixel 668 is about 9:20. Left of the press it goes down to 9:15, which is before the fixed start
// at 10, so the edges change roles and LEFT follows the pointer.
test.each<[Side, number, number, string, Side]>([
  ["RIGHT", 772, 800, "10-11:30", "RIGHT"],
  ["RIGHT", 772, 668, "9:15-10", "LEFT"],
  ["LEFT", 710, 690, "9:30-11", "LEFT"],
  ["LEFT", 710, 800, "11-11:30", "RIGHT"],
])("%s edge of 10-11 dragged from %d to %d gives %s", (side, pressX, x, result, moving) => {
  expect(stretchBooking({ side, pressX, x }, span("10-11"), DAY, geometry)).toEqual({
    ...span(result),
    side: moving,
  });
});

// Each pair is asked both ways round, as the answer must not depend on the order.
test.each([
  ["10-11", "11-12", false],
  ["10-11", "10:45-12", true],
  ["10-11", "9-12", true],
  ["10", "10-11", true],
  ["11", "10-11", true],
  ["12", "10-11", false],
])("%s and %s overlap: %s", (one, other, result) => {
  expect(intervalsOverlap(span(one), span(other))).toBe(result);
  expect(intervalsOverlap(span(other), span(one))).toBe(result);
});

describe("an offer", () => {
  // Cuts add up: of 9-13 the busy 8-10 leaves 10-13, and 9:30-11 then leaves 11-13. Null means
  // that nothing remains.
  test.each([
    ["10-11", ["10:30-12"], "10-10:30"],
    ["10-11", ["9-10:15"], "10:15-11"],
    ["10-11", ["9-10", "11-12"], "10-11"],
    // In the order in which they are listed, not in that of the day.
    ["9-13", ["11-12", "10-10:15"], "9-10"],
    ["9-13", ["8-10", "9:30-11"], "11-13"],
    ["10-11", ["9-12"], null],
    ["10-11", ["9-10:30", "10:30-12"], null],
    ["10", ["9-11"], null],
    ["10", ["11-12"], "10"],
  ])("of %s beside %j is %s", (offer, busy, result) => {
    expect(trimBookingOffer(busy.map(span), span(offer))).toEqual(result && span(result));
  });

  test("may lie over the event's own place", () => {
    const own = { ...span("10-12"), isReservation: true };
    expect(trimBookingOffer([own], span("10-11"))).toEqual(span("10-11"));
  });
});

describe("the strip of 10 o'clock", () => {
  const FULL = "rgb(232, 99, 100)";
  const HALF = "rgba(232, 99, 100, 0.5)";
  // Called without times it gives somebody who is free throughout, who still counts among all.
  const person = (...busy: string[]) => ({
    email: busy.join(),
    intervals: busy.map((text) => {
      const { start, end } = span(text);
      return { start, end, clippedStart: start, clippedEnd: end };
    }),
  });
  const whole = (colour: string) => `linear-gradient(to right, ${colour} 0%, ${colour} 100%)`;

  // With one of two free, 2 * 1 is not more than 2, so the colour is full; with two of three free,
  // 4 is more than 3 and it is half. 10:03-10:07 neither covers a slot of five minutes nor lies
  // within one, so it leaves no trace.
  test.each([
    ["nobody", [], whole("transparent")],
    [
      "one for half an hour",
      [person("10-10:30")],
      `linear-gradient(to right, ${FULL} 0%, ${FULL} 50%, transparent 50%, transparent 100%)`,
    ],
    ["one, with two meetings at once", [person("10-11", "10:30-11:30")], whole(FULL)],
    ["one of two", [person("9-12"), person()], whole(FULL)],
    ["one of three", [person("10-11", "10:30-11:30"), person(), person()], whole(HALF)],
    ["one before and after", [person("9-10", "11-12")], whole("transparent")],
    ["one who takes only parts of slots", [person("10:03-10:07")], whole("transparent")],
  ])("shows %s", (_, people, strip) => {
    expect(busyStrip(people, at("10"))).toBe(strip);
  });

  test("leaves the edited event out", () => {
    const [interval] = person("10-11").intervals;
    const invited = {
      email: "",
      intervals: interval ? [{ ...interval, isReservation: true }] : [],
    };
    // The one row counts as free, which makes one of one and thus no colour.
    expect(busyStrip([invited], at("10"))).toBe(whole("transparent"));
  });
});

// The fourth event ends exactly a day after the shown midnight, which is not yet past the day; the
// fifth ends later and gets a date.
test.each([
  ["2026-03-10T09:30", "2026-03-10T10:00", "09:30 — 10:00"],
  ["2026-03-09T22:00", "2026-03-10T01:00", "from March 9"],
  ["2026-03-10T23:00", "2026-03-11T02:00", "until 02:00 March 11"],
  ["2026-03-10T00:00", "2026-03-11T00:00", "All day"],
  ["2026-03-10T00:00", "2026-03-12T00:00", "until March 11"],
])("on 10 March an event from %s to %s is shown as %s", (start, end, text) => {
  expect(bandTimeText(DAY, parse(start), parse(end))).toBe(text);
});
