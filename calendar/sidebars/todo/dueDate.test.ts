/*
 * Pins down how due dates and reminder times are worded, and how a time is written with its
 * offset. The date settings are global and some tests change them, so they are set again before
 * each test, together with the English texts.
 */
import { beforeEach, expect, it } from "vitest";
import { parse, setDateConfig } from "../../core/dates/dates.ts";
import { mergeConfig } from "../../core/runtime/appConfig.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { formatDueDate } from "./dueDate.ts";
import { formatReminderDate, getShownTime, toOffsetText } from "./touch/reminders.ts";

beforeEach(async () => {
  setDateConfig({ timezoneOffset: -180 });
  await Localizer.load("en");
});

const today = "2027-12-30";

it.each([
  ["2027-12-29", "Yesterday"],
  ["2027-12-30", "Today"],
  ["2027-12-31", "Tomorrow"],
  ["2027-12-28", "Dec 28"],
  ["2028-01-01", "01/01/2028"],
])("words the due date %s", (date, expected) => {
  // The word goes before the year: December 31 is "Tomorrow", while January 1 is two days off and
  // in another year, so it is written in numbers.
  expect(formatDueDate(date, parse(today))).toBe(expected);
});

it.each([
  ["2027-12-30T09:05:00", "Today at 09:05"],
  ["2027-12-31T23:30:00", "Tomorrow at 23:30"],
  ["2027-12-29T10:00:00", "Dec 29, 10:00"],
  ["2028-01-02T10:00:00", "01/02/2028, 10:00"],
])("words the time of a reminder at %s", (date, expected) => {
  expect(formatReminderDate(parse(date), parse(today))).toBe(expected);
});

it.each([
  [-180, "+03:00"],
  [210, "-03:30"],
  [0, "+00:00"],
])("writes a time with its offset, %s minutes west", (timezoneOffset, expected) => {
  // The setting counts minutes to the west, so its sign is the reverse of the written one: 210
  // gives "-03:30".
  setDateConfig({ timezoneOffset });
  const text = toOffsetText(parse("2020-05-01T10:30"));
  expect(text).toBe(`2020-05-01T10:30:00${expected}`);
  expect(parse(text)).toBe(parse("2020-05-01T10:30"));
});

it.each([
  ["2026-10-20T12:00:00", "+02:00"],
  ["2026-10-30T12:00:00", "+01:00"],
  // The hours beside the change.
  ["2026-10-25T01:30:00", "+02:00"],
  ["2026-10-25T03:30:00", "+01:00"],
  ["2027-03-28T01:30:00", "+01:00"],
  ["2027-03-28T03:30:00", "+02:00"],
])("rings at %s by the clocks of that day", (local, offset) => {
  // The fixed offset is that of summer, yet the winter rows expect "+01:00": the offset must come
  // from the zone's name and the day in question.
  const date = { timezoneId: "Europe/Berlin", timezoneOffset: -120, serverTime: 1792488000000 };
  mergeConfig({ date });
  setDateConfig(date);
  const text = toOffsetText(parse(local));
  expect(text).toBe(local + offset);
  // A reminder may come as text with an offset, as milliseconds or as local text; all three must
  // show the same time.
  for (const stored of [text, Date.parse(text), local]) {
    expect(getShownTime(stored)).toBe(parse(local));
  }
});
