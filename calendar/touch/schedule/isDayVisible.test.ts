/*
 * Tries `isDayVisible` on six small days whose starts are simply 1 to 6.
 */
import { expect, test } from "vitest";
import { EventRecord } from "../../core/events/EventRecord.ts";
import type { ScheduleDay } from "../../core/schedule/selectors.ts";
import { isDayVisible } from "./isDayVisible.ts";

const event = new EventRecord({ start: 1, end: 2 });
/** Of the days 1 to 6 these are free. */
const FREE = [2, 3, 5];
const days = [1, 2, 3, 4, 5, 6].map(
  (start): ScheduleDay => ({
    start,
    common: FREE.includes(start) ? [] : [event],
    allDay: [],
    isToday: false,
  }),
);

// With 4 to 6 in sight, day 2 counts as seen because 2 and 3 are both free, while day 1 has an
// event and doesn't. With 5 and 6 the first drawn day is 6, and day 4 with its event lies between
// it and day 2.
test.each([
  ["one in sight", 5, [4, 5, 6], true],
  ["a free one right above", 2, [4, 5, 6], true],
  ["one that is drawn above", 1, [4, 5, 6], false],
  ["a free one further above", 2, [5, 6], false],
  ["one below", 6, [4, 5], false],
  ["one that isn't loaded", 0, [1, 2], false],
  ["any, before the list has said what it shows", 4, [], false],
])("%s", (_, day, visible, isVisible) => {
  const shown = days.filter(({ start }) => visible.includes(start));
  expect(isDayVisible(day, shown, days)).toBe(isVisible);
});
