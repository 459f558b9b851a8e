/*
 * Checks the sums behind the week grid: the hour it opens at, the place of the current time line
 * and the height of the all-day strip.
 */
import { expect, test } from "vitest";
import { HOUR, parse, setDateConfig } from "../../../core/dates/dates.ts";
import { getAlldayHeight } from "./alldayHeight.ts";
import { getCurrentTimeLine } from "./currentTimeLine.ts";
import { getFirstHour } from "./firstHour.ts";

// Must come before the first parse, which depends on this configuration.
setDateConfig({ serverTime: Date.now(), weekStartDay: 1, timezoneOffset: -60 });
const monday = parse("2027-03-15");

// Hours are counted from Monday's midnight: 33 is Tuesday 09:00 and 54.5 is Wednesday 06:30, so
// the later event wins with 6.5. An event at -0.5 starts on Sunday at 23:30, which sorts after a
// morning at 9.
test.each([
  ["no events", [], null],
  ["the earliest time of any day", [33, 54.5], 6.5],
  ["one from the day before alone", [-0.5], 0],
  ["one from the day before, and a morning", [-0.5, 9], 9],
])("a period with %s opens at its hour", (_, hours, first) => {
  const events = hours.map((hour) => ({ start: monday + hour * HOUR }));
  expect(getFirstHour(events, monday)).toBe(first);
});

test("the line of the time lies in today's column", () => {
  const wednesday = parse("2027-03-17");
  const saturday = parse("2027-03-20");
  expect(getCurrentTimeLine(monday, "week", wednesday, false)).toEqual({
    pastWidth: 40,
    todayWidth: 20,
  });
  expect(getCurrentTimeLine(monday, "week", saturday, false)).toBeNull();
  expect(getCurrentTimeLine(monday, "day", wednesday, true)).toBeNull();
});

// The collapsed heights are 28 and 42, and a line takes 14: three expanded lines need (3 + 1) * 14
// = 56, while two lines with to-dos take 28 of 42 and leave nothing to expand.
test.each([
  // Lines, to-dos, expanded; height and whether there is more.
  [1, false, true, 28, false],
  [2, false, false, 28, true],
  [3, false, true, 56, true],
  [2, true, true, 42, false],
  [3, true, false, 42, true],
])("%i lines, to-dos: %s, expanded: %s", (lines, hasTodos, isExpanded, height, isExpandable) => {
  expect(getAlldayHeight(lines, hasTodos, isExpanded)).toEqual({ height, isExpandable });
});
