/*
 * Checks how an edit form is filled from an event, sent back to the server, and reconciled with
 * changes others make while it is open. The cases built from server data go through openEvent,
 * which lays overrides on one shared meeting and reads the form from a store. The merge cases hand
 * keepChanges, takeLink and keepLink a form and a fresher one, and compare what comes out with
 * what the user did and what others did.
 */
import { expect, it } from "vitest";
import { makeFormValues } from "../../../host/calendar/makeFormValues.ts";
import { setDuringTest } from "../../../host/calendar/openForm.ts";
import { openStore } from "../../../host/calendar/openStore.ts";
import { DAY, HOUR, toLocalText } from "../../core/dates/dates.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { prepareEventValuesForServer } from "../../core/eventForm/eventPayload.ts";
import { isEventFormChanged } from "../../core/eventForm/isEventFormChanged.ts";
import { getRepetitionFormValues } from "../../core/eventForm/repetitionFormValues.ts";
import type { EventData } from "../../core/events/EventData.ts";
import { EventRecord } from "../../core/events/EventRecord.ts";
import { layersActions } from "../../core/layers/actions.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { getEditFormValues } from "./editFormValues.ts";
import { keepChanges } from "./keepChanges.ts";
import { keepLink } from "./keepLink.ts";
import { takeLink } from "./takeLink.ts";

/**
 * Overrides are spread over this at the top level only, so a case that passes actions replaces the
 * whole object: { edit: true } also takes the right to invite away.
 */
const MEETING: EventData = {
  id: 7,
  layerId: 101,
  name: "Lunch",
  start: "2026-03-10T10:00:00",
  end: "2026-03-10T11:30:00",
  instanceStartTs: "2026-03-10T10:00:00",
  actions: { edit: true, invite: true },
  location: "The roof",
};

/**
 * The field for rooms has to be switched on, or no room would ever be offered. The layers are
 * dispatched before getState() is read, because an event without a layer borrows the id and
 * notifications of the default one.
 */
async function openEvent(data: EventData, id = 7): Promise<EventFormValues> {
  setDuringTest(AppConfig, { domainConfig: { enableEventResourcesField: true } });
  const { dispatch, getState, server } = await openStore("/event/7", []);
  dispatch(layersActions.getLayersSuccess({ layers: server.calendar.layers, lastUpdateTs: 1 }));
  return getEditFormValues(new EventRecord({ ...MEETING, ...data }), id, getState());
}

it.each<[string, EventData]>([
  ["a meeting", {}],
  [
    "one after the clocks have changed",
    { start: "2026-04-14T10:00:00", end: "2026-04-14T11:00:00" },
  ],
  ["one over midnight", { start: "2026-03-10T22:00:00", end: "2026-03-11T01:00:00" }],
  ["two whole days", { start: "2026-03-10T00:00:00", end: "2026-03-12T00:00:00", isAllDay: true }],
  [
    "a series until a day",
    { repetition: { type: "weekly", each: 2, weeklyDays: "tue", dueDate: "2026-06-30" } },
  ],
])("gives the server back what it sent: %s", async (_, data) => {
  const values = await openEvent(data);
  // Passing the same values as current and initial stands for a form saved untouched. For whole
  // days the form holds presentationEnd, so the payload has to lead back to the end that was sent,
  // here midnight of 12 March.
  const { start, end, repetition } = prepareEventValuesForServer(values, values, {});
  const sent = { ...MEETING, ...data };
  expect([start, end].map(toLocalText)).toEqual([sent.start, sent.end]);
  // A single event has to yield undefined here rather than null, since toEqual tells the two
  // apart.
  expect(repetition).toEqual(sent.repetition);
});

it("offers a room near by to whoever may invite to an event without a place", async () => {
  const offered = [{ officeId: 1, resource: null }];
  const getRooms = async (data: EventData) => (await openEvent(data)).resources;
  // An empty place with the right to invite gives one slot without a room, in the current office.
  // Either the place "The roof" or a missing right to invite is enough to leave the list empty.
  expect(await getRooms({ location: "" })).toEqual(offered);
  expect(await getRooms({})).toEqual([]);
  expect(await getRooms({ location: "", actions: { edit: true } })).toEqual([]);
});

it.each([
  [false, "-15m"],
  [true, "540m"],
])(
  "begins an event that is to be added with the user's own, a whole day: %s",
  async (isAllDay, offset) => {
    // Without a layer of its own the event takes id and notifications from the default layer. The
    // "maybe" must give way to "busy", because that answer is not the user's own.
    const values = await openEvent({
      layerId: null,
      actions: { attach: true },
      availability: "maybe",
      isAllDay,
    });
    expect(values).toMatchObject({
      availability: "busy",
      layerId: 101,
      notifications: [{ channel: "email", offset }],
    });
  },
);

const ann = { email: "ann@example.com" };
const bob = { email: "bob@example.com" };
const eve = { email: "eve@example.com" };
const zoe = { email: "zoe@example.com" };
/**
 * People and rooms are matched by email alone, so two objects with the same email count as one
 * member whatever else they carry.
 */
const room = (name: string) => ({ officeId: 1, resource: { email: `${name}@example.com` } });

it("puts the user's own changes on top of others'", () => {
  const initial = makeFormValues({
    name: "Lunch",
    sequence: 1,
    attendees: [ann, bob],
    resources: [room("heron"), room("wren")],
  });
  // The server has marked who is busy: that is no change of the user's.
  const current = {
    ...initial,
    description: "Bring salt",
    location: "The roof",
    start: initial.start + HOUR,
    attendees: [{ ...ann, availability: "busy" as const }, eve],
    resources: [room("heron"), room("crane")],
  };
  const fresh = {
    ...initial,
    sequence: 2,
    name: "Dinner",
    location: "The pier",
    eventData: { location: { uri: "map:pier" }, hasParlocamLink: true },
    end: initial.end + 3 * HOUR,
    attendees: [bob, zoe, eve],
    resources: [room("wren"), room("robin")],
  };
  // Bob was removed by the user and stays out, Ann was removed by others and is not brought back,
  // and Eve, added by both, appears once. Rooms go the same way: wren is dropped, heron stays
  // gone, crane is added after robin. The user moved only the start, yet the end comes from the
  // user's form too, not the one three hours later.
  expect(keepChanges(initial, current, fresh)).toMatchObject({
    sequence: 2,
    name: "Dinner",
    description: "Bring salt",
    location: "The roof",
    eventData: { location: undefined, hasParlocamLink: true },
    start: current.start,
    end: current.end,
    attendees: [zoe, eve],
    resources: [room("robin"), room("crane")],
  });
});

const rule = getRepetitionFormValues(0, null);
const workDays = { ...rule, type: "daily", daily: { each: 1, every: "everyWorkDay" } } as const;

it.each<[string, Partial<EventFormValues>]>([
  ["a whole day", { isAllDay: true }],
  ["every work day", { repeat: true, repetition: workDays }],
  ["no name", { name: " " }],
])("knows the user's own change when it comes back from the server: %s", async (_, changes) => {
  const initial = await openEvent({});
  const current = { ...initial, ...changes };
  // The payload is what the server would store, so it may hold less than the form did.
  const sent = prepareEventValuesForServer(current, initial, {});
  // Plays the server's answer: the saved event, moved by the given number of days and read into a
  // new form.
  const reread = async (days: number) =>
    openEvent({
      name: sent.name,
      start: toLocalText(sent.start + days * DAY),
      end: toLocalText(sent.end + days * DAY),
      isAllDay: sent.isAllDay,
      repetition: sent.repetition ?? null,
    });
  // The fresh form is the base of the comparison, so true means that the user still has something
  // to save.
  const isChanged = (fresh: EventFormValues) =>
    isEventFormChanged(fresh, keepChanges(initial, current, fresh));
  // With no shift both forms would be saved alike, so keepChanges takes the fresh name, dates and
  // repetition, and nothing is left over.
  expect(isChanged(await reread(0))).toBe(false);
  // Others have moved the event meanwhile: only whoever has chosen the time wants another one.
  expect(isChanged(await reread(1))).toBe("isAllDay" in changes);
});

it("asks for no second video meeting, and keeps the link beside what was typed", () => {
  const fresh = makeFormValues({ description: "Bring salt\n\nhttps://meetings.example.com/j/7" });
  const asking = { ...fresh, addParlocamLink: true, description: "Bring salt" };
  const none = { conferenceUrl: "", data: null, description: "" };
  const linked = { ...none, data: { hasParlocamLink: true } };
  const other = { ...none, conferenceUrl: "https://elsewhere.example.com/7" };
  // A link that was absent before and is present now fulfils the request, whether it shows as a
  // flag in the data or, as in the next check, as a conference address.
  expect(takeLink(asking, fresh, none, linked)).toEqual(fresh);
  expect(takeLink(asking, fresh, none, other)).toEqual(fresh);
  // The link was there before as well, so nothing new has come. toBe demands the very same object
  // back, with the request still standing.
  expect(takeLink(asking, fresh, other, other)).toBe(asking);
  const silent = { ...asking, addParlocamLink: false };
  expect(takeLink(silent, fresh, none, linked)).toBe(silent);
  // This text takes the place of the one with the link.
  const typedSince = { ...asking, description: "Bring salt and pepper" };
  expect(takeLink(typedSince, fresh, none, linked)).toBe(typedSince);
});

it("keeps the link of others' new video meeting beside a typed text", () => {
  const conferenceUrl = "https://meetings.example.com/j/7";
  const initial = makeFormValues({ description: "Bring chairs" });
  const fresh = { conferenceUrl, description: `Bring chairs\n\n${conferenceUrl}` };
  // By default the form was opened before the link existed; the last check passes a starting form
  // that already had it.
  const keep = (description: string, before = initial) =>
    keepLink(before, { ...initial, description }, fresh).description;
  // The link follows the typed text after a blank line. An empty text becomes the link alone, and
  // a text that already holds the link does not get it twice.
  expect(keep("Bring salt")).toBe(`Bring salt\n\n${conferenceUrl}`);
  expect(keep("")).toBe(conferenceUrl);
  expect(keep(fresh.description)).toBe(fresh.description);
  // Whoever has seen it may take it out.
  expect(keep("Bring salt", makeFormValues(fresh))).toBe("Bring salt");
});

it.each(["Bring chairs", ""])(
  "keeps a text that was shortened to '%s' while others have added the video meeting",
  (description) => {
    // Both shortened texts are beginnings of this one, so comparing only how the texts begin would
    // mistake the longer one for the user's.
    const before = {
      conferenceUrl: "",
      data: null,
      description: "Bring chairs and the old tables",
    };
    const now = { ...before, data: { hasParlocamLink: true } };
    // The text is what the server holds ahead of the link, while the form keeps the user's
    // shortened one and still asks for a meeting.
    const take = (text: string) => {
      const fresh = makeFormValues({ description: `${text}\n\nhttps://meetings.example.com/j/7` });
      const values = { ...fresh, addParlocamLink: true, description };
      return isEventFormChanged(fresh, takeLink(values, fresh, before, now));
    };
    // The server still has the long text, so the shortening remains to be saved. Once it holds the
    // short one too, only the link differs and no change is left.
    expect(take(before.description)).toBe(true);
    expect(take(description)).toBe(false);
  },
);
