/*
 * Checks the two calculations behind the rows without drawing anything: how high a day is in both
 * layouts, and how an event's time reads on each of its days.
 */
import { beforeAll, expect, it } from "vitest";
import { DAY, HOUR, parse, setDateConfig } from "../../core/dates/dates.ts";
import type { EventData } from "../../core/events/EventData.ts";
import { EventRecord } from "../../core/events/EventRecord.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { getScheduleDayHeight, getTouchScheduleDayHeight } from "./dayHeights.ts";
import { formatScheduleTimeRange } from "./formatScheduleTimeRange.ts";

beforeAll(async () => {
  setDateConfig({ weekStartDay: 1, timezoneOffset: 0 });
  await Localizer.load("en");
});

const person = { email: "ann@example.com" };
const attendees = { [person.email]: person };
/**
 * Three rooms, to outnumber the single line that people take.
 */
const rooms = [1, 2, 3].map((id) => ({ officeId: 1, resource: { email: `${id}@rooms` } }));

const makeDay = (common: EventData[], allDay: EventData[] = [], isToday = false) => ({
  start: 0,
  common: common.map(EventRecord.from),
  allDay: allDay.map(EventRecord.from),
  isToday,
});

it.each([
  ["a free day", makeDay([]), 0, 0],
  ["one event", makeDay([{}]), 95, 72],
  ["one event today", makeDay([{}], [], true), 110, 72],
  ["rooms and people", makeDay([{ attendees, resources: rooms }, { attendees }]), 190, 108],
  ["people that are only counted", makeDay([{ totalAttendees: 40 }]), 110, 72],
  ["nobody counted", makeDay([{ totalAttendees: 0, attendees }]), 95, 72],
  ["whole days beside hours", makeDay([{}, {}], [{}]), 165, 152],
])("knows how high %s is in both layouts", (_, day, height, touchHeight) => {
  expect([getScheduleDayHeight(day), getTouchScheduleDayHeight(day)]).toEqual([
    height,
    touchHeight,
  ]);
});

it("says when an event is, on each of its days", () => {
  const monday = parse("2026-03-02");
  // Takes hours from Monday's midnight and gives the texts for Monday, Tuesday and Wednesday.
  const at = (start: number, end: number, isAllDay = false) =>
    [0, 1, 2].map((day) =>
      formatScheduleTimeRange(
        { start: monday + start * HOUR, end: monday + end * HOUR, isAllDay },
        monday + day * DAY,
      ),
    );
  expect(at(10, 11.5)[0]).toBe("10:00–11:30");
  // Hour 50 is 02:00 on Wednesday, so Tuesday is covered whole.
  expect(at(22, 50)).toEqual(["from 22:00", "All day", "until 02:00"]);
  expect(at(0, 72, true)).toEqual(["All day", "All day", "All day"]);
});
