/*
 * Runs the panel's actions against a real form and store and compares the form's values
 * afterwards: booking by a room's row, moving by a person's row, and releasing.
 */
import { beforeAll, expect, it } from "vitest";
import { openForm } from "../../../host/calendar/openForm.ts";
import { findRoom } from "../../../host/calendar/sample/offices.ts";
import { findPerson, jonas, nora } from "../../../host/calendar/sample/people.ts";
import { sampleZone } from "../../../host/calendar/sampleConfig.ts";
import { DAY, HOUR, parse, setDateConfig } from "../../core/dates/dates.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { makePanelActions } from "./makePanelActions.ts";

beforeAll(() => setDateConfig({ timezoneOffset: sampleZone.timezoneOffset }));

const robin = { email: "robin@rooms.example.com", officeId: 1 };

async function open(values: Partial<EventFormValues>) {
  // What is left after form and getValues serves as the store, of which the actions need dispatch
  // and getState.
  const { form, getValues, ...store } = await openForm(values);
  return { getValues, panel: makePanelActions(store, form) };
}

it("takes a room for whole days on another day, and as many of them", async () => {
  const start = parse("2026-06-10");
  const { panel, getValues } = await open({ start, end: start + 2 * DAY, isAllDay: true });
  const noon = parse("2026-06-15T12:00:00");
  // The offer has no length and starts at noon, but for whole days just its date counts. From June
  // 10 to June 15 are five days, so the end goes from June 12 to June 17.
  panel.book({ ...robin, isRoomResource: true, canBook: true }, { start: noon, end: noon });
  expect(getValues()).toMatchObject({
    start: parse("2026-06-15"),
    end: parse("2026-06-17"),
    resources: [{ officeId: 1, resource: robin }],
  });
});

it("moves the event by somebody's row, and invites nobody by it", async () => {
  const { panel, getValues } = await open({ attendees: [jonas] });
  const start = parse("2026-06-11T12:00:00");
  const theo = findPerson("theo.lang") ?? nora;
  // Without isRoomResource the row puts no room into the form; just the offered time is taken
  // over.
  panel.book({ email: theo.email }, { start, end: start + 2 * HOUR });
  expect(getValues()).toMatchObject({ start, end: start + 2 * HOUR, resources: [] });
  expect(getValues().attendees).toEqual([jonas]);
});

it("lets go whom or what was clicked, and nothing else", async () => {
  const resource = findRoom(robin.email) ?? null;
  const { panel, getValues } = await open({
    attendees: [nora, jonas],
    resources: [{ officeId: 1, resource }],
  });
  // An email that is not among the attendees changes nothing.
  panel.release({ email: "somebody@else.example" });
  panel.release({ email: jonas.email });
  // The slot stays with its office and a null resource, so the list keeps its length.
  panel.release({ ...robin, isRoomResource: true });
  const { attendees, resources } = getValues();
  expect(attendees).toEqual([nora]);
  expect(resources).toEqual([{ officeId: 1, resource: null }]);
});
