/*
 * Drives ferrowSaga through a store with a sample server and checks what the panel of people and
 * rooms then holds in `getState().ferrow`. Each test opens its own store with a filled event form;
 * most call `show` for a first load, then change a field, hold a reply or make a request fail.
 * Loads run in the background, so these tests wait for `isLoading` to fall or for a number of
 * success actions before they look at the rows. The last two need no loaded rows: one dispatches
 * success actions by hand to check the free times, the other checks flags kept in local storage.
 */
import { expect, it, vi } from "vitest";
import { makeFormValues } from "../../../host/calendar/makeFormValues.ts";
import { openStore } from "../../../host/calendar/openStore.ts";
import { makeEvent } from "../../../host/calendar/sample/KeptEvent.ts";
import { BERLIN, findRoom, HAMBURG } from "../../../host/calendar/sample/offices.ts";
import { findPerson, jonas, nora } from "../../../host/calendar/sample/people.ts";
import { fromText } from "../../../host/calendar/sample/time.ts";
import { SAMPLE_NOW } from "../../../host/calendar/sampleConfig.ts";
import { DAY, HOUR, parse } from "../../core/dates/dates.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { draftActions } from "../../core/events/actions.ts";
import type { ResourceSlot } from "../../core/events/EventData.ts";
import { change, initialize } from "../../core/forms/actions.ts";
import { ferrowActions } from "../../core/rooms/actions.ts";
import type { OfficeRoomList } from "../../core/rooms/schedules.ts";
import { appStatusActions } from "../../core/status/actions.ts";
import { ferrowSaga } from "./ferrowSaga.ts";

const form = "eventform:page:create";
const day = () => parse("2026-06-10");
const at = (time: string) => parse(`2026-06-10T${time}:00`);

/**
 * An address that findRoom doesn't know gives a slot with neither office nor room instead of an
 * error, so a mistyped one would quietly test an empty slot.
 */
const chosen = (email: string): ResourceSlot => {
  const resource = findRoom(email) ?? null;
  return { officeId: resource?.officeId ?? null, resource };
};
const wren = "wren@rooms.example.com";
const owl = "owl@rooms.example.com";
const inBerlin: ResourceSlot = { officeId: BERLIN, resource: null };
const inHamburg: ResourceSlot = { officeId: HAMBURG, resource: null };

async function open(values: Partial<EventFormValues> = {}) {
  const opened = await openStore("/event", [ferrowSaga]);
  const { dispatch, getState, getTypes } = opened;
  const features = { forceSpaceship: true, highlightFreeIntervals: true };
  // The features go in before any rows arrive: the saga looks at highlightFreeIntervals after each
  // success and leaves the free times alone without it.
  dispatch(appStatusActions.getStatusSuccess({ features }));
  const event = makeFormValues(values);
  dispatch(initialize(form, event));
  return {
    ...opened,
    getRows: () => getState().ferrow,
    /** What the panel does when it appears. */
    show: async () => {
      // Both actions start the same watcher, so the second load takes the place of the first. The
      // wait below relies on `isLoading` being true as soon as dispatch returns; otherwise it
      // could pass before anything was loaded.
      dispatch(ferrowActions.setShowDate({ form })({ showDate: event.start }));
      dispatch(ferrowActions.getResources({ form })());
      await vi.waitFor(() => expect(getState().ferrow.isLoading).toBe(false));
    },
    // Counts from the opening of the store: a success during `show` is the first, so a test that
    // waits for the next one asks for 2.
    until: (type: string, count: number) =>
      vi.waitFor(() => expect(getTypes().filter((each) => each === type)).toHaveLength(count)),
  };
}

/**
 * Undefined means that the room is in none of the lists, an empty array that it is listed with
 * nothing on its day.
 */
const getIntervals = (lists: readonly OfficeRoomList[], email: string) =>
  lists.flatMap(({ resources }) => resources).find((room) => room.email === email)?.intervals;

it("shows whose time is taken, and which rooms the server recommends", async () => {
  const bea = findPerson("bea.lorenz") ?? nora;
  const { show, getRows, getSent, server } = await open({
    attendees: [bea, jonas],
    optionalAttendees: [{ email: "carl.winter@staff.example.com" }],
    resources: [inHamburg, chosen(wren)],
    resourcesFilter: { [HAMBURG]: "video" },
  });
  server.calendar.add(
    makeEvent({
      id: 1,
      name: "Rehearsal",
      start: fromText("2026-06-10T19:00"),
      end: fromText("2026-06-11T01:00"),
      attendees: { [bea.email]: "yes" },
      rooms: [wren],
    }),
  );
  // The event ends at 01:00 on the next day, which is hour 25 counted from the start of the shown
  // one. `end` keeps that, while `clippedEnd` stops at hour 24, where the drawn day ends.
  const rehearsal = {
    eventIds: [1],
    start: at("19:00"),
    end: day() + 25 * HOUR,
    clippedEnd: day() + DAY,
  };
  await show();
  // The optional attendee has no row, hence the empty `others`: optional people count only when
  // the form says so.
  const [organizer, guest, outsider, ...others] = getRows().membersResources;
  expect(others).toEqual([]);
  expect(organizer).toMatchObject({ email: nora.email, canBook: true });
  // The planned event comes first in a person's row, before what the server knows of the day. Only
  // the organizer's copy is untouchable here.
  expect(organizer?.intervals[0]).toMatchObject({ isReservation: true, isUntouchable: true });
  expect(guest?.intervals[0]).toMatchObject({ isReservation: true, isUntouchable: false });
  expect(guest?.intervals.at(-1)).toMatchObject(rehearsal);
  // Jonas has not even the planned event in his row: the load adds it to the people in the
  // server's reply, and he isn't among them.
  expect(outsider).toMatchObject({ email: jonas.email, intervals: [] });

  const { recommendedResources } = getRows();
  expect(recommendedResources.map(({ title }) => title)).toEqual([
    "Recommended in Old Granary",
    "Recommended in Spree Yard",
  ]);
  // In a room's row the planned event comes last, unlike in a person's.
  expect(getIntervals(recommendedResources, wren)?.slice(-2)).toMatchObject([
    rehearsal,
    { start: SAMPLE_NOW, isReservation: true },
  ]);
  // Exactly one request, although `show` dispatches two actions that load: the first run is
  // replaced during its short pause, before it asks. The offices keep the order of the form's
  // slots, and one without a filter sends an empty string.
  expect(getSent("suggest-meeting-resources")).toEqual([
    {
      offices: [
        { id: HAMBURG, filter: "video", selectedResourceEmails: [] },
        { id: BERLIN, filter: "", selectedResourceEmails: [wren] },
      ],
      users: [nora.email, bea.email, jonas.email],
      date: "2026-06-10",
      selectedStart: "2026-06-10T09:30",
      eventStart: "2026-06-10T09:30",
      eventEnd: "2026-06-10T10:30",
      ignoreUsersEvents: false,
      numberOfOptions: 5,
    },
  ]);
});

// The columns are the case, the form's values, the switch for all rooms, and the names of the
// lists that end up with rows. The switch is on for the desk and for one event of somebody else to
// show that it gives way to the list of chosen rooms.
it.each<[string, Partial<EventFormValues>, boolean, string[]]>([
  ["a new event", { resources: [inBerlin] }, false, ["recommendedResources"]],
  ["all rooms", { resources: [inBerlin] }, true, ["allResources"]],
  ["another's event", { id: 7, resources: [chosen(wren)] }, true, ["onlySelectedResources"]],
  ["another's event without a room", { id: 7, resources: [inBerlin] }, false, []],
  [
    "a desk",
    { resources: [chosen("desk-1-01@rooms.example.com")] },
    true,
    ["onlySelectedResources"],
  ],
  ["no rows of rooms", {}, false, []],
])("loads one list of rooms for %s", async (_, values, showAllResources, filled) => {
  const { dispatch, show, getRows } = await open(values);
  // Comes before `show` because the load reads the switch when it picks a list; the switch alone
  // makes ferrowSaga load nothing.
  dispatch(ferrowActions.switchShowAllResources({ showAllResources }));
  await show();
  const { allResources, recommendedResources, onlySelectedResources } = getRows();
  const lists = { allResources, recommendedResources, onlySelectedResources };
  // Gives the names of the lists that aren't empty, so a second list filled by mistake fails the
  // test as well.
  expect(Object.entries(lists).flatMap(([name, { length }]) => (length ? name : []))).toEqual(
    filled,
  );
});

it("lets whoever may edit an event choose among all rooms that can be booked", async () => {
  const { dispatch, show, getRows } = await open({ id: 7, resources: [inBerlin, chosen(owl)] });
  // An event with an id counts as somebody else's until its draft allows edits. Without this line
  // only the chosen rooms would be loaded and `allResources` would stay empty.
  dispatch(draftActions.createDraft({ id: 7, actions: { edit: true } }));
  dispatch(ferrowActions.switchShowAllResources({ showAllResources: true }));
  await show();
  const { allResources, restrictions } = getRows();
  expect(getIntervals(allResources, "heron@rooms.example.com")).toHaveLength(1);
  // Owl is missing from the list even though the form has chosen it; its restriction covers the
  // whole day, while crane's below ends at 10:00.
  expect(getIntervals(allResources, owl)).toBeUndefined();
  expect(restrictions[owl]).toEqual([
    { start: day(), end: day() + DAY, title: expect.stringContaining("reception") },
  ]);
  expect(restrictions["crane@rooms.example.com"]).toEqual([
    { start: day(), end: at("10:00"), title: "Cleaning" },
  ]);
});

it.each([
  ["one day into another", ferrowActions.setShowDate({ form })({ showDate: day() + DAY })],
  ["one choice into the next", change(form, "resourcesFilter", { [BERLIN]: "large" })],
])("doesn't draw the rooms of %s", async (_, next) => {
  const { dispatch, show, getRows, server, until } = await open({ resources: [chosen(wren)] });
  await show();
  const release = server.hold("suggest-meeting-resources");
  // This request is the one that is held. Its load runs outside the watcher that replaces older
  // runs, so nothing cancels it, and only the check after the reply can drop its rows.
  dispatch(change(form, "resourcesFilter", { [BERLIN]: "small" }));
  // The load pauses before it asks. Without this wait `next` could come first, and the held
  // request might be the wrong one.
  await vi.waitFor(() => expect(server.log.at(-1)?.name).toBe("suggest-meeting-resources"));
  dispatch(next);
  await until("Ferrow/GET_RECOMMENDED_RESOURCES_SUCCESS", 2);
  // The rows of the second success since the opening, counting the one from `show`; the request
  // for "small" is still without an answer here.
  const rows = getRows().recommendedResources;
  release();
  // Gives the late reply time to pass through the saga; an immediate check would succeed even if
  // its rows were about to be drawn.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(getRows().recommendedResources).toBe(rows);
});

it("says once that the day could not be loaded, and keeps the rows", async () => {
  const { dispatch, show, getRows, getState, server } = await open({ resources: [inBerlin] });
  await show();
  server.disturb("get-availability-intervals", { error: { name: "down" } });
  server.disturb("suggest-meeting-resources", { error: { name: "down" } });
  // A new end reloads people and rooms together, so both requests fail within one load and share
  // one notification.
  dispatch(change(form, "end", SAMPLE_NOW + 2 * HOUR));
  expect(getRows().isLoading).toBe(true);
  await vi.waitFor(() => expect(getRows().isLoading).toBe(false));
  expect(getState().notifications).toHaveLength(1);
  expect(getRows().membersResources).toHaveLength(1);
  expect(getRows().recommendedResources[0]?.resources).toHaveLength(5);
});

it("follows the fields that matter, of event forms alone", async () => {
  const { dispatch, show, getRows, getSent, until } = await open({ resources: [inBerlin] });
  await show();
  // "layer" is no valid id of an event form, so neither of these two actions may load anything.
  dispatch(initialize("layer", { attendees: [], resources: [] }));
  dispatch(change("layer", "resources", [inBerlin]));
  dispatch(change(form, "name", "Lunch"));
  // The event doesn't repeat yet, so a detail of its repetition changes nothing that is shown.
  dispatch(change(form, "repetition.each", 2));
  dispatch(change(form, "attendees", [jonas]));
  await until("Ferrow/GET_MEMBERS_RESOURCES_SUCCESS", 2);
  expect(getRows().membersResources.map(({ email }) => email)).toEqual([nora.email, jonas.email]);
  // Still the single request from `show`: a change of attendees loads the people alone.
  expect(getSent("suggest-meeting-resources")).toHaveLength(1);
  dispatch(change(form, "resources[0].resource", findRoom(wren)));
  await until("Ferrow/GET_RECOMMENDED_RESOURCES_SUCCESS", 2);
  expect(getIntervals(getRows().recommendedResources, wren)).toHaveLength(2);
  // Now the change concerns the series, so the rooms are asked for again and the query carries the
  // repetition.
  dispatch(change(form, "repeat", true));
  await until("Ferrow/GET_RECOMMENDED_RESOURCES_SUCCESS", 3);
  expect(getSent("suggest-meeting-resources").at(-1)).toHaveProperty("repetition");
});

it("knows that there are no rooms only from an answer", async () => {
  const { dispatch, show, getRows, server, until } = await open({ resources: [inHamburg] });
  server.disturb("suggest-meeting-resources", { error: { name: "down" } });
  await show();
  // A failed request also leaves no rooms, but that must not be shown as "no rooms found".
  expect(getRows().hasNoRecommendation).toBe(false);
  dispatch(change(form, "resourcesFilter", { [HAMBURG]: "nothing like it" }));
  // Waits for 1, not 2, because the failed load in `show` dispatched no success.
  await until("Ferrow/GET_RECOMMENDED_RESOURCES_SUCCESS", 1);
  expect(getRows().hasNoRecommendation).toBe(true);
});

it("finds the times at which everybody and a room of each office are free", async () => {
  const { dispatch, getRows } = await open();
  // Nothing is awaited after this line, so no server reply can come between the actions below and
  // the checks.
  dispatch(ferrowActions.setShowDate({ form })({ showDate: day() }));
  const busy = (...times: [start: number, end: number][]) =>
    times.map(([start, end]) => ({ eventId: 1, start, end }));
  const room = (email: string, ...times: [start: number, end: number][]) => ({
    info: { email, canBook: true },
    events: busy(...times),
  });
  const event = makeFormValues({ resources: [chosen(wren), inHamburg] });
  // Nora is busy until 09:00 and again from 22:00, and her reservation from 10:00 to 11:00 is
  // passed over. Jonas has no entry and counts as free, which leaves 09:00 to 22:00. The intervals
  // are out of order and their clipped times are 0, so the result rests on `start` and `end`.
  dispatch(
    ferrowActions.getMembersResourcesSuccess({
      members: [nora, jonas],
      intervals: {
        [nora.email]: [
          { start: at("22:00"), end: day() + 25 * HOUR, clippedStart: 0, clippedEnd: 0 },
          { start: day() - HOUR, end: at("09:00"), clippedStart: 0, clippedEnd: 0 },
          // The planned event itself takes nobody's time.
          {
            start: at("10:00"),
            end: at("11:00"),
            clippedStart: 0,
            clippedEnd: 0,
            isReservation: true,
          },
        ],
      },
    }),
  );
  expect(getRows().freeIntervals).toEqual([{ start: at("09:00"), end: at("22:00") }]);
  // One free room is enough for an office, but each office needs one. In the first, heron is free
  // until 12:00 and wren from 14:00, so only 12:00 to 14:00 is lost. In the second, anchor is
  // taken from 08:00 to 10:00. Within 09:00 to 22:00 that leaves 10:00 to 12:00 and 14:00 to
  // 22:00.
  dispatch(
    ferrowActions.getRecommendedResourcesSuccess({
      event,
      offices: [
        {
          id: BERLIN,
          name: "",
          resources: [
            room(wren, [at("08:00"), at("14:00")]),
            room("heron", [at("12:00"), day() + DAY]),
          ],
        },
        { id: HAMBURG, name: "", resources: [room("anchor", [at("08:00"), at("10:00")])] },
      ],
    }),
  );
  expect(getRows().freeIntervals).toEqual([
    { start: at("10:00"), end: at("12:00") },
    { start: at("14:00"), end: at("22:00") },
  ]);
});

it("remembers in the browser which rows are shown", async () => {
  const kept = new Map<string, string>();
  // Inherits everything else from the real window and replaces only its storage, before the store
  // is opened.
  vi.stubGlobal(
    "window",
    Object.assign(Object.create(window), {
      localStorage: {
        getItem: (name: string) => kept.get(name) ?? null,
        setItem: (name: string, value: string) => kept.set(name, value),
      },
    }),
  );
  const { dispatch, getRows } = await open();
  dispatch(ferrowActions.setShowOnlyMembers({ showOnlyMembers: true }));
  dispatch(ferrowActions.setShowOnlyResources({ showOnlyResources: false }));
  // A flag is stored as "yes" or as an empty string, so one that was switched off differs from one
  // that was never set, for which getItem gives null.
  expect([...kept]).toEqual([
    ["showOnlyMembers", "yes"],
    ["showOnlyResources", ""],
  ]);
  // A reset of the panel must not undo these two choices.
  dispatch(ferrowActions.resetFerrowState());
  expect(getRows()).toMatchObject({ showOnlyMembers: true, showOnlyResources: false });
});
