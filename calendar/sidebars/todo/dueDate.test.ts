import { beforeEach, expect, it } from "vitest";
import { parse, setDateConfig } from "../../core/dates/dates.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { formatDueDate } from "./dueDate.ts";
import { formatReminderDate, toOffsetText } from "./touch/reminders.ts";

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
  setDateConfig({ timezoneOffset });
  const text = toOffsetText(parse("2020-05-01T10:30"));
  expect(text).toBe(`2020-05-01T10:30:00${expected}`);
  expect(parse(text)).toBe(parse("2020-05-01T10:30"));
});
