/*
 * Checks the arithmetic of event dates at its borders, without a form or a store. The tables hold
 * short texts such as "10 22:00", which the helpers turn into times and back, all in March 2026.
 */
import { beforeAll, expect, test } from "vitest";
import { parse, setDateConfig, toLocalText } from "../../../core/dates/dates.ts";
import {
  findLengthFault,
  getEventType,
  moveStart,
  repairEnd,
  setDay,
  setTimeOfDay,
} from "./eventDates.ts";

// Tables are built before this runs, so they hold texts, and `at` is called inside the tests, when
// the time zone is set.
beforeAll(() => setDateConfig({ timezoneOffset: 300 }));

/** "10 22:00" is ten o'clock in the evening of 10 March. */
const at = (text: string) => parse(`2026-03-${text.replace(" ", "T")}:00`);
/**
 * The reverse of `at`: characters 8 to 15 of "2026-03-10T22:00:00" are "10T22:00".
 */
const toText = (time: number) => toLocalText(time).slice(8, 16).replace("T", " ");
/**
 * A third item, whatever it says, makes the event last whole days.
 */
const toDates = ([start, end, day]: readonly string[]) => ({
  start: at(start ?? ""),
  end: at(end ?? ""),
  isAllDay: day !== undefined,
});

test.each([
  ["goes with the start", ["10 10:00", "10 11:00"], "10 12:00", "10 13:00"],
  ["may go to the next day", ["10 10:00", "10 11:00"], "10 23:30", "11 00:30"],
  ["keeps three whole days", ["10 00:00", "12 00:00", "all day"], "17 00:00", "19 00:00"],
  ["stays when both are as at first", ["10 08:00", "10 10:00"], "10 09:00", "10 10:00"],
])("the end %s", (_, dates, start, end) => {
  // In the last row the start returns to 09:00 while the end is still the initial 10:00, so the
  // end stays; by length alone it would go to 11:00.
  const initial = { start: at("10 09:00"), end: at("10 10:00") };
  expect(toText(moveStart(toDates(dates), at(start), initial))).toBe(end);
});

// A backwards event gets its previous length: 12:00 and one hour give 13:00. Whole days count by
// date, so 10 23:00 to 11 01:00 is one day, not two hours, and gives 11 23:00. The default of 45
// minutes serves only an event that stops being all-day with its end not after its start; a zero
// length is otherwise left alone.
test.each([
  ["stretched to the left", ["10 10:00", "10 11:00"], ["10 09:00", "10 11:00"], "10 11:00"],
  ["ending before it starts", ["10 10:00", "10 11:00"], ["10 10:00", "10 09:00"], "10 11:00"],
  ["started after its end", ["10 10:00", "10 11:00"], ["10 12:00", "10 11:00"], "10 13:00"],
  ["without a length", ["10 10:00", "10 11:00"], ["10 10:00", "10 10:00"], "10 10:00"],
  ["a day no more", ["10 00:00", "10 00:00", "all day"], ["10 00:00", "10 00:00"], "10 00:45"],
  ["back at its hours", ["10 10:30", "10 11:00", "all day"], ["10 10:30", "10 11:00"], "10 11:00"],
  [
    "of one whole day, whatever the hours",
    ["10 23:00", "11 01:00", "all day"],
    ["10 23:00", "10 01:00", "all day"],
    "10 01:00",
  ],
  [
    "of whole days, ending before it starts",
    ["10 23:00", "11 01:00", "all day"],
    ["10 23:00", "08 01:00", "all day"],
    "11 23:00",
  ],
])("an event %s ends in its time", (_, previous, next, end) => {
  expect(toText(repairEnd(toDates(previous), toDates(next), 45))).toBe(end);
});

test("a time keeps its day, a day its time", () => {
  expect(toText(setTimeOfDay(at("10 23:59"), "00:30"))).toBe("10 00:30");
  expect(toText(setDay(at("10 23:45"), at("12 00:00")))).toBe("12 23:45");
});

// Whole days are too long even when start and end are equal, so that is asked first. Exactly 24
// hours still pass; a minute more doesn't.
test.each([
  [["10 10:00", "10 10:00", "all day"], "tooLongEvent"],
  [["10 10:00", "10 10:00"], "tooShortEvent"],
  [["10 10:00", "11 10:00"], null],
  [["10 10:00", "11 10:01"], "tooLongEvent"],
])("the fault of %s is %s", (dates, fault) => {
  expect(findLengthFault(toDates(dates))).toBe(fault);
});

// Here exactly 24 hours already count as a day, unlike in `findLengthFault`.
test.each([
  [["10 10:00", "11 09:59"], "common"],
  [["10 10:00", "11 10:00"], "allday"],
  [["10 10:00", "10 10:00", "all day"], "allday"],
])("%s is shown as %s", (dates, type) => {
  expect(getEventType(toDates(dates))).toBe(type);
});
