/*
 * Tests the rules for time texts: how a field completes what is typed, which texts count as times,
 * and which half hours are offered.
 */
import { expect, test } from "vitest";
import { completeTime, HALF_HOURS, isTime, toHalfHour } from "./timeText.ts";

/** What a field shows after each key, and after each step back. */
function type(keys: string): string {
  let text = "";
  for (const key of keys) {
    // Each step needs the text before it, too. With "09<" the field shows "0", "09:" and then
    // "09": the text became shorter, so no colon is added again.
    text = completeTime(key === "<" ? text.slice(0, -1) : text + key, text);
  }
  return text;
}

test.each([
  ["7", "7"],
  ["09", "09:"],
  ["23", "23:"],
  ["24", "24"],
  ["09<", "09"],
  ["0930", "09:30"],
  ["09:30", "09:30"],
  ["0930<5", "09:35"],
])("typing %s shows %s", (keys, shown) => {
  expect(type(keys)).toBe(shown);
});

test.each([
  ["09:75", "", false],
  ["9:30", "", false],
  ["23:59", "", true],
  ["11:30", "12:00", false],
  ["12:00", "12:00", true],
])("%s, not before '%s', is a time: %s", (text, minTime, expected) => {
  expect(isTime(text, minTime)).toBe(expected);
});

test("the list has every half hour, and the one that began last is the nearest", () => {
  expect(HALF_HOURS).toHaveLength(48);
  // Index 21 gives hour 10, half of 21 rounded down, and being odd it gives minute 30.
  expect([HALF_HOURS[0], HALF_HOURS[21], HALF_HOURS[47]]).toEqual(["00:00", "10:30", "23:30"]);
  expect(["10:45", "10:29", "00:00"].map(toHalfHour)).toEqual(["10:30", "10:00", "00:00"]);
});
