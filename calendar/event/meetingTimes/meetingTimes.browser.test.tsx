/*
 * Runs both views in a real form against the sample server and clicks on what is offered. The
 * tests follow a click to its end: the room lands in a row, saving waits for it, and the form
 * stays untouched when its time has changed or the room is gone. Delays, failures and held replies
 * of the "get-availabilities" model set the order in which things happen.
 */
import { delay } from "es-toolkit";
import type { ReactNode } from "react";
import { expect, test } from "vitest";
import { findRoom } from "../../../host/calendar/sample/offices.ts";
import { HOUR } from "../../core/dates/dates.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { change } from "../../core/forms/actions.ts";
import { submit } from "../../core/forms/Form.tsx";
import type { FieldProps } from "../fields/fieldProps.ts";
import { drawForm } from "../suggest/drawForm.fixture.tsx";
import { AnyRoomMeetingTimes } from "./AnyRoom.tsx";
import { SameRoomMeetingTimes } from "./SameRoom.tsx";

/**
 * The offset is written out, so the instant is the same whatever the time zone of the machine.
 */
const START = Date.parse("2026-06-11T20:00+01:00");
const BERLIN = 1;

const row = (name?: string) => ({
  officeId: BERLIN,
  resource: findRoom(`${name}@rooms.example.com`) ?? null,
});

/**
 * Draws the any-room view unless told otherwise, and adds helpers for clicking and for reading the
 * rooms of the form.
 */
async function openTimes(
  values: Partial<EventFormValues> = {},
  View: (field: FieldProps) => ReactNode = AnyRoomMeetingTimes,
) {
  // The given values come last, so a test can replace any of these defaults.
  const drawn = await drawForm((field) => <View {...field} />, {
    start: START,
    end: START + HOUR,
    ignoreUsersEvents: true,
    resources: [row()],
    ...values,
  });
  const { container, getValues } = drawn;
  // Looked up afresh on each call, because items come and go with the replies.
  const getItems = () => [...container.querySelectorAll<HTMLElement>(".qa-MeetingTimes-Item")];
  return {
    ...drawn,
    click: async (text: string) => {
      // The items appear after a search has been answered, so the click has to wait for its text
      // to show up.
      await expect.poll(() => getItems().map((item) => item.textContent)).toContain(text);
      // Without the pointer, which would open a card.
      getItems()
        .find(({ textContent }) => textContent === text)
        ?.click();
    },
    // An empty row gives null, so the result also shows how many rows there are.
    getRooms: () => getValues()?.resources.map(({ resource }) => resource?.name ?? null),
  };
}

test("a click takes the room, another one gives it back", async () => {
  // One row is taken and one is free: Heron must go to the free one, and giving it back must leave
  // that row in place.
  const { click, getRooms } = await openTimes({ resources: [row("robin"), row()] });
  await click("Heron");
  await expect.poll(getRooms).toEqual(["Robin", "Heron"]);
  await click("Heron");
  await expect.poll(getRooms).toEqual(["Robin", null]);
});

test("saving waits for the room that was clicked, and a failure is told", async () => {
  const { click, store, server, form, onSubmit } = await openTimes();
  // The first click fails and must leave exactly one notification.
  server.disturb("get-availabilities", { error: { name: "down" } });
  await click("Heron");
  await expect.poll(() => store.getState().notifications).toHaveLength(1);
  // The check now takes 200 ms, so the form is submitted while the click is still being worked on.
  // The submitted values must hold Heron all the same.
  server.disturb("get-availabilities", { wait: 200 });
  await click("Heron");
  submit(form);
  await expect.poll(() => onSubmit).toHaveBeenCalledOnce();
  expect(onSubmit.mock.lastCall?.[0].resources[0]?.resource?.name).toBe("Heron");
});

test("an event that was given another time since the click keeps it", async () => {
  const { click, store, server, form, getValues, getRooms, getSent } = await openTimes();
  const model = "get-availabilities";
  // Holding the reply opens a gap between the click and its effect.
  const release = server.hold(model);
  await click("Heron");
  // The request has to be out before the end is changed; otherwise the change would come before
  // the click took effect.
  await expect.poll(() => getSent(model)).toHaveLength(1);
  store.dispatch(change(form, "end", START + 2 * HOUR));
  release();
  // Nothing is expected to happen, so there is no condition to poll for, just a pause in which a
  // late change could show.
  await delay(100);
  expect(getValues()).toMatchObject({ start: START, end: START + 2 * HOUR });
  expect(getRooms()).toEqual([null]);
});

test.each([
  ["any room", AnyRoomMeetingTimes, [row()], "Heron", "heron"],
  [
    "the same room",
    SameRoomMeetingTimes,
    [row("robin")],
    "09:00 – 10:00 on Friday June 12",
    "robin",
  ],
])("moves nothing to a time at which %s was taken meanwhile, and looks again", async (...each) => {
  const [, View, resources, text, name] = each;
  const { click, store, server, getValues, getSent } = await openTimes({ resources }, View);
  // The first search must be over before the values and the number of searches are noted, or it
  // would be counted as the repeated one.
  await expect.poll(() => document.body.textContent).toContain(text);
  const values = getValues();
  const searches = getSent("suggest-meeting-times").length;
  // Reserved without limits in time, so the room is taken at whichever time is clicked. The page
  // has not searched since and still offers it.
  server.calendar.reservations.add({
    id: 1,
    emails: [`${name}@rooms.example.com`],
    start: 0,
    end: Number.POSITIVE_INFINITY,
    connectionId: "another page",
    author: "theo.lang@staff.example.com",
  });
  await click(text);
  await expect.poll(() => store.getState().notifications).toHaveLength(1);
  // Exactly one more search: the stale offer makes the view look again.
  await expect.poll(() => getSent("suggest-meeting-times")).toHaveLength(searches + 1);
  expect(getValues()).toEqual(values);
});
