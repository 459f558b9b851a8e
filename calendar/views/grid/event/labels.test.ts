/*
 * Checks the labels on event boxes and their tooltips as exact English texts. Each row builds an
 * EventRecord from plain dates and passes it with one fixed week to the label functions, so the
 * view and the event's own times alone decide the result. The date settings and the texts have to
 * be in place before the first date is parsed or formatted.
 */
import { beforeAll, expect, test } from "vitest";
import { DAY, parse, setDateConfig } from "../../../core/dates/dates.ts";
import { EventRecord } from "../../../core/events/EventRecord.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import type { GridUnit } from "../gridSettings.ts";
import { getEndLabel, getStartLabel, getTooltip } from "./labels.ts";

beforeAll(async () => {
  setDateConfig({ serverTime: Date.now(), weekStartDay: 1, timezoneOffset: -60 });
  await Localizer.load("en");
});

const monday = "2027-03-15";

// View, start, end and whether it lasts all day; the two labels and the tooltip in the week's row.
test.each<[GridUnit, string, string, boolean, string, string, string]>([
  ["month", "03-15T10:00", "03-15T11:00", false, "10:00", "", "10:00 - 11:00"],
  ["month", "03-15T00:00", "03-15T01:00", false, "00:00", "", "00:00 - 01:00"],
  ["month", "03-15T00:00", "03-16T00:00", true, "", "", "00:00"],
  [
    "month",
    "03-13T00:00",
    "03-24T00:00",
    true,
    "from Mar 13",
    "until Mar 23",
    "Mar 13 00:00 - Mar 23 00:00",
  ],
  [
    "month",
    "03-14T22:00",
    "03-15T02:00",
    false,
    "from Mar 14",
    "until 02:00",
    "Mar 14 22:00 - Mar 15 02:00",
  ],
  ["week", "03-14T22:00", "03-15T02:00", false, "22:00", "", "Mar 14 22:00 - Mar 15 02:00"],
  [
    "week",
    "03-13T12:00",
    "03-16T12:00",
    false,
    "from Mar 13",
    "until 12:00",
    "Mar 13 12:00 - Mar 16 12:00",
  ],
])("%s view, %s to %s, all day: %s", (view, start, end, isAllDay, from, until, when) => {
  // The last row is not marked as all-day, yet its "from Mar 13" in the week view requires the
  // type "allday": the record's type does not follow from this flag alone.
  const event = new EventRecord({
    name: "Trip",
    start: `2027-${start}`,
    end: `2027-${end}`,
    isAllDay,
  });
  // The month rows use this week as well, since a month draws its boxes in rows of a week. A start
  // on March 14 at 22:00 lies before it and becomes "from Mar 14" there, while the week view keeps
  // "22:00".
  const period = { periodStart: parse(monday), periodEnd: parse(monday) + 7 * DAY };
  expect([getStartLabel(event, period, view), getEndLabel(event, period, view)]).toEqual([
    from,
    until,
  ]);
  // The last day shown comes from presentationEnd: an all-day event that ends on March 24 at
  // midnight reads "Mar 23". Equal texts on both sides shrink to one, as in "00:00".
  expect(getTooltip(event)).toBe(`${when}\nTrip`);
});

test("dates of different years are written out", () => {
  const event = new EventRecord({ start: "2026-12-31T22:00", end: "2027-01-01T02:00" });
  // Without a name the tooltip has no second line and no line break at its end.
  expect(getTooltip(event)).toBe("12/31/2026 22:00 - 01/01/2027 02:00");
});
