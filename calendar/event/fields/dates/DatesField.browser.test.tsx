/*
 * Runs the dates field in a real browser against a form in a store, and checks two things side by
 * side: the dates that the form holds and the changes that the owner is told of. These may differ
 * on purpose, as for whole days and desks. Edits come in by typing and clicking, or as change
 * actions sent straight to the store.
 */
import { isEqual, uniqWith } from "es-toolkit";
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { rooms } from "../../../../host/calendar/sample/offices.ts";
import { SAMPLE_NOW } from "../../../../host/calendar/sampleConfig.ts";
import { calendar as settings } from "../../../../settings.ts";
import { DAY, HOUR, startOf, toLocalText } from "../../../core/dates/dates.ts";
import type { EventFormValues } from "../../../core/eventForm/EventFormValues.ts";
import { change } from "../../../core/forms/actions.ts";
import { drawForm } from "../../suggest/drawForm.fixture.tsx";
import { DatesField } from "./DatesField.tsx";

/**
 * Falls back to the body, so a missing element fails the expectation on its properties and not
 * with an error about null.
 */
const get = (selector: string) => document.querySelector<HTMLElement>(selector) ?? document.body;
const startTime = () => get(".qa-DatesField_Start-TimePicker input");
const allDay = () => get(".qa-DatesField-AllDay input");

/**
 * Draws the field and gathers the owner's reports, with numbers turned into local texts to make
 * them readable.
 */
async function draw(values: Partial<EventFormValues> = {}, isReservableTables = false) {
  const reports: unknown[] = [];
  const drawn = await drawForm(
    (field) => (
      <DatesField
        {...field}
        showRepetition
        isReservableTables={isReservableTables}
        onChange={(name, value) => {
          reports.push([name, typeof value === "number" ? toLocalText(value) : value]);
        }}
      />
    ),
    values,
  );
  // Cuts year and seconds off: "2026-06-10T09:30:00" becomes "06-10T09:30".
  const getDates = () => {
    const { start = 0, end = 0 } = drawn.getValues() ?? {};
    return [start, end].map((time) => toLocalText(time).slice(5, 16));
  };
  // Taking empties the list, so each check sees just what came since the last one. Under
  // expect.poll each attempt takes too: reports that are expected together must arrive between two
  // attempts.
  const takeReports = () => reports.splice(0);
  return { ...drawn, getDates, takeReports };
}

test("a typed start takes the end along, over midnight, and the owner hears of both", async () => {
  const { getDates, takeReports } = await draw();
  expect(getDates()).toEqual(["06-10T09:30", "06-10T10:30"]);
  await userEvent.click(startTime());
  // Typed without a colon, and read as 23:45. The hour's length is kept, which puts the end at
  // 00:45 on the next day.
  await userEvent.keyboard("2345");
  await userEvent.tab();
  expect(getDates()).toEqual(["06-10T23:45", "06-11T00:45"]);
  expect(get(".qa-DatesField_End-TimePicker input")).toHaveProperty("value", "00:45");
  expect(takeReports()).toEqual([
    ["start", "2026-06-10T23:45:00"],
    ["end", "2026-06-11T00:45:00"],
    ["type", "common"],
  ]);
});

test("who writes both ends has them as they are; an end before the start springs back", async () => {
  const { store, form, getDates, takeReports } = await draw();
  const write = (changes: Partial<EventFormValues>) => {
    for (const [name, value] of Object.entries(changes)) {
      store.dispatch(change(form, name, value));
    }
  };
  // The start moves an hour back and the end is written as 10:30, where it already stood. Had it
  // been taken along, it would be 09:30; it isn't, and so no report of it comes.
  write({ start: SAMPLE_NOW - HOUR, end: SAMPLE_NOW + HOUR });
  await expect.poll(takeReports).toEqual([
    ["start", "2026-06-10T08:30:00"],
    ["type", "common"],
  ]);
  expect(getDates()).toEqual(["06-10T08:30", "06-10T10:30"]);
  // 07:30 lies before the start at 08:30, so the end returns to 10:30.
  write({ end: SAMPLE_NOW - 2 * HOUR });
  await expect.poll(getDates).toEqual(["06-10T08:30", "06-10T10:30"]);
});

test("a whole day has no hours, and gets some when it is one no more", async () => {
  const day = startOf(SAMPLE_NOW, "day");
  // In the form a whole day ends at the start of its last day, here the same midnight as its
  // start.
  const { getDates, takeReports } = await draw({ start: day, end: day, isAllDay: true });
  expect(startTime()).toHaveProperty("disabled", true);
  await userEvent.click(allDay());
  // Both ends at midnight would leave an event without length, so the end gets half an hour.
  expect(getDates()).toEqual(["06-10T00:00", "06-10T00:30"]);
  expect(takeReports()).toEqual([
    ["end", "2026-06-10T00:30:00"],
    ["isAllDay", false],
    ["type", "common"],
  ]);
  await userEvent.click(allDay());
  // Ticking the box again leaves the form's half hour alone, while the owner is told of an end at
  // the next midnight.
  expect(getDates()).toEqual(["06-10T00:00", "06-10T00:30"]);
  expect(takeReports()).toEqual([
    ["end", "2026-06-11T00:00:00"],
    ["isAllDay", true],
    ["type", "allday"],
  ]);
});

test("a weekly event that moves to another day of the week repeats on that day", async () => {
  const { store, form, getValues, getSent } = await draw({ repeat: true });
  const getDays = () => getValues()?.repetition.weekly.weeklyDays;
  // A request goes out once more when it was the first to need the session's key.
  const getAsked = () => uniqWith(getSent("get-repetition-description"), isEqual);
  // Counts from the sample's Wednesday and not from the last move: 1 gives Thursday, 2 gives
  // Friday.
  const move = (days: number) => store.dispatch(change(form, "start", SAMPLE_NOW + days * DAY));
  expect(getDays()).toBe("wed");
  move(1);
  await expect.poll(getDays).toBe("thu");
  // The initial values get the new day as well, so this automatic step doesn't make the repetition
  // differ from them.
  const initial = store.getState().form[form]?.initial;
  expect(initial).toHaveProperty("repetition", getValues()?.repetition);
  await expect
    .poll(getAsked)
    .toEqual([
      { start: "2026-06-11T09:30:00", repetition: { type: "weekly", each: 1, weeklyDays: "thu" } },
    ]);
  // With two days chosen by hand, the move to Friday no longer rewrites them; it only has the
  // description asked for anew.
  store.dispatch(change(form, "repetition.weekly.weeklyDays", "thu,fri"));
  move(2);
  await expect.poll(getAsked).toHaveLength(2);
  expect(getDays()).toBe("thu,fri");
});

test("a desk is booked for a whole day, and the hours come back when it is left", async () => {
  // Takes an office from the settings for desk booking, as the desk's office has to be one of
  // them.
  const [officeId = null] = settings.deskBookingOffices;
  const [resource = null] = rooms;
  const desk = { officeId, resource };
  const { store, form, getDates, takeReports } = await draw({ resources: [desk] }, true);
  // What a desk locks: the start's time and the end's day. The start's day stays open and is
  // filled in below.
  const shown = () => [startTime(), get(".qa-DateField_End-DatePicker-Input")];
  await expect
    .poll(() => get(".qa-DatesField_Start-DatePicker-Input").hasAttribute("readonly"))
    .toBe(false);
  for (const field of shown()) {
    expect(field).toHaveProperty("disabled", true);
  }
  await userEvent.fill(get(".qa-DatesField_Start-DatePicker-Input"), "06/12/2026");
  // The form keeps its hours on the new day, while the reports below span from midnight to
  // midnight.
  expect(getDates()).toEqual(["06-12T09:30", "06-12T10:30"]);
  await expect.poll(takeReports).toEqual([
    ["start", "2026-06-12T00:00:00"],
    ["end", "2026-06-13T00:00:00"],
    ["type", "allday"],
  ]);
  // With no desk left, the hours that the form has kept are shown again, with nothing to restore.
  store.dispatch(change(form, "resources", []));
  await expect.poll(startTime).toHaveProperty("disabled", false);
  expect(startTime()).toHaveProperty("value", "09:30");
});
