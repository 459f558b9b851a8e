/*
 * Runs the event sagas against a sample server held in the test, and checks what the store shows,
 * what was requested and what the form hears. Most cases set up a failure first: a lost answer, a
 * refusal, a held reply or somebody else's change. Then they dispatch the user's action and wait
 * for its outcome. The recurring demand is that one wish of the user ends as exactly one change,
 * whatever happens to the answers. A disturbance serves one request, so a case queues as many as
 * it expects to be used up.
 */
import { expect, it, onTestFinished, vi } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { makeEvent } from "../../../host/calendar/sample/KeptEvent.ts";
import { FAMILY } from "../../../host/calendar/sample/layers.ts";
import { jonas, nora } from "../../../host/calendar/sample/people.ts";
import { toText } from "../../../host/calendar/sample/time.ts";
import { SAMPLE_NOW } from "../../../host/calendar/sampleConfig.ts";
import { DAY, format, HOUR, MINUTE, parse } from "../../core/dates/dates.ts";
import type { EventPayload } from "../../core/eventForm/EventFormValues.ts";
import { eventActions } from "../../core/events/actions.ts";
import { type EventRecord, withTimes } from "../../core/events/EventRecord.ts";
import { gridActions } from "../../core/grid/actions.ts";
import { layersActions } from "../../core/layers/actions.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { gridSaga } from "../grid/gridSaga.ts";
import { layersSaga } from "../layers/layersSaga.ts";
import { eventsSaga } from "./eventsSaga.ts";
import { getVisibleRange } from "./shownEvents.ts";

const FERRY = "Call the ferry company";
const STAND_UP = "Stand-up";
const PICNIC = "Picnic";

/**
 * The form's values that most cases start from. The times hang on the sample's clock, and the name
 * is what the event is later found by.
 */
const picnic: EventPayload = {
  name: PICNIC,
  description: "",
  descriptionHtml: "",
  location: "",
  locationHtml: "",
  start: SAMPLE_NOW + HOUR,
  end: SAMPLE_NOW + 2 * HOUR,
  isAllDay: false,
  layerId: 101,
  attendees: [],
  optionalAttendees: [],
  notifications: [],
  availability: "busy",
  participantsCanEdit: false,
  participantsCanInvite: false,
  othersCanView: true,
  addParlocamLink: false,
  addZoomLink: false,
  parlocamAllowExternal: false,
};

async function openWeek(path = "/week") {
  const opened = await openStore(path, [eventsSaga, gridSaga, layersSaga]);
  const { dispatch, server, actions, getTypes, findEvents } = opened;
  // An action of this type that came earlier satisfies it as well. Whoever waits for a second one
  // has to empty the list of actions first.
  const hears = (type: string) => vi.waitFor(() => expect(getTypes()).toContain(type));
  dispatch(gridActions.init());
  await hears("Grid/SET_EVENTS_LOADING");
  // The opening's own requests and actions are dropped, so that the checks see only what the test
  // itself sets off.
  server.log.length = 0;
  actions.length = 0;
  return {
    ...opened,
    hears,
    find(name: string): EventRecord {
      const [event] = findEvents(name);
      if (!event) {
        throw new Error(`The store has no event "${name}".`);
      }
      return event;
    },
    /** Saves a new event as its form does, and hears what the form hears. */
    create: (values: Partial<EventPayload> = {}, creationId?: string) =>
      new Promise<unknown>((resolveForm, rejectForm) =>
        dispatch(
          eventActions.createEvent({
            values: { ...picnic, ...values },
            creationId,
            resolveForm,
            rejectForm,
          }),
        ),
      ),
    /** The same for the rest of a series. */
    updateRest: (oldEvent: EventRecord, newEvent: EventPayload) =>
      new Promise<unknown>((resolveForm, rejectForm) =>
        dispatch(
          eventActions.updateEvent({
            oldEvent,
            newEvent,
            applyToFuture: true,
            resolveForm,
            rejectForm,
          }),
        ),
      ),
    /** The hours in which it begins, with a mark where it is being saved. */
    getHours: (name: string) =>
      findEvents(name).map(
        ({ start, isInProgress }) => format(start, "H:mm") + (isInProgress ? "…" : ""),
      ),
  };
}

/**
 * Both ends shift by the same hour, so the length stays as it was. It is a drop in the grid, which
 * has no form to settle.
 */
const moveByHour = (oldEvent: EventRecord) =>
  eventActions.dropEvent({
    oldEvent,
    newEvent: withTimes(oldEvent, { start: oldEvent.start + HOUR, end: oldEvent.end + HOUR }),
  });

it("moves an event at once, and back when the server refuses", async () => {
  const { dispatch, server, find, getHours, getSent, hears, getState } = await openWeek();

  dispatch(moveByHour(find(FERRY)));
  // Nothing is awaited between the dispatch and this check, so the new hour must be there before
  // the server has answered. The mark says that it is still being saved.
  expect(getHours(FERRY)).toEqual(["17:30…"]);
  await hears("Events/UPDATE_EVENT_SUCCESS");
  expect(getHours(FERRY)).toEqual(["17:30"]);
  expect(getSent("update-event")).toEqual([
    expect.objectContaining({ start: "2026-06-08T17:30:00", extraQuery: { layerId: 101 } }),
  ]);
  // The matcher anything() takes neither null nor undefined, so this holds as long as a single
  // event is sent without an instance.
  expect(getSent("update-event")).not.toEqual([
    expect.objectContaining({ instanceStartTs: expect.anything() }),
  ]);

  server.disturb("update-event", { error: { name: "too-long-event" } });
  dispatch(moveByHour(find(FERRY)));
  await hears("Notifications/SHOW");
  // The refused move would have led to 18:30; the event is back where the first move had left it.
  expect(getHours(FERRY)).toEqual(["17:30"]);
  expect(getState().notifications).toHaveLength(1);
});

it("counts a move as saved whose answer was lost, but not one that somebody else has overtaken", async () => {
  const { dispatch, server, find, getHours, hears, getState } = await openWeek();
  // The server does the work, but its answer never arrives.
  server.disturb("update-event", { isCut: true });
  dispatch(moveByHour(find(FERRY)));
  await hears("Events/UPDATE_EVENT_SUCCESS");
  expect(getHours(FERRY)).toEqual(["17:30"]);
  expect(getState().notifications).toEqual([]);

  const ferry = server.calendar.events.find(({ name }) => name === FERRY);
  // A higher sequence plays the part of another person's change. The record in the store still has
  // its old one, so the next move must fail and the event stay at 17:30.
  Object.assign(ferry ?? {}, { sequence: 9 });
  dispatch(moveByHour(find(FERRY)));
  await hears("Notifications/SHOW");
  expect(getHours(FERRY)).toEqual(["17:30"]);
});

it("moves one day of a series, once", async () => {
  const { dispatch, find, findEvents, getSent, hears, server } = await openWeek();
  const { start } = find(STAND_UP);
  server.disturb("update-event", { isCut: true });
  dispatch(moveByHour(find(STAND_UP)));
  await hears("Events/UPDATE_EVENT_SUCCESS");
  const request = { applyToFuture: false, instanceStartTs: expect.any(String) };
  expect(getSent("update-event")[0]).toMatchObject(request);
  // Half a day to either side takes in the moved day and leaves out its neighbours, which are
  // about 24 hours away. One entry, one hour later, means that the old place is empty and that the
  // lost answer hasn't led to a second shift.
  const ofDay = findEvents(STAND_UP).filter((event) => Math.abs(event.start - start) < DAY / 2);
  expect(ofDay.map((event) => event.start - start)).toEqual([HOUR]);
});

it("saves quick changes of one series one after the other, and shows all of them meanwhile", async () => {
  const { dispatch, findEvents, getHours, getState, server, subscribe } = await openWeek();
  const { start, end } = getVisibleRange(getState());
  // The third day is skipped: it differs from the others, since it already begins at 10:30.
  const [monday, tuesday, , thursday] = findEvents(STAND_UP)
    .filter((event) => event.start > start && event.start < end)
    .sort((one, other) => one.start - other.start);
  if (!monday || !tuesday || !thursday) {
    throw new Error("The sample has no such series.");
  }
  server.disturb("update-event", { wait: 30 });
  dispatch(moveByHour(monday));
  dispatch(moveByHour(tuesday));
  // Collects whether Tuesday's new hour is there after each change of the store. A single false
  // would show that the day had jumped back while the other changes were being saved.
  const shown = new Set<boolean>();
  subscribe(() =>
    shown.add(findEvents(STAND_UP).some((event) => event.start === tuesday.start + HOUR)),
  );
  // The deletion comes last in the queue, so when its form is settled both moves have been dealt
  // with.
  await new Promise<void>((resolveForm, rejectForm) =>
    dispatch(eventActions.deleteEvent({ event: thursday, resolveForm, rejectForm })),
  );
  expect([...shown]).toEqual([true]);
  expect(getState().notifications).toEqual([]);
  // Wednesday's has been at this hour before.
  expect(getHours(STAND_UP).sort()).toEqual(["10:30", "10:30", "10:30", "9:30"]);
});

/** Each change, with what must be seen of it. */
const writes: [
  name: string,
  type: string,
  makeAction: (find: (name: string) => EventRecord, settle: object) => { type: string },
  isSeen: (week: Awaited<ReturnType<typeof openWeek>>) => boolean,
][] = [
  [
    "creation",
    "Events/CREATE_EVENT_SUCCESS",
    (_, settle) => eventActions.createEvent({ values: picnic, ...settle }),
    ({ findEvents }) => findEvents(PICNIC).length === 1,
  ],
  [
    "change",
    "Events/UPDATE_EVENT_SUCCESS",
    (find, settle) => {
      const { id, sequence, start, end } = find(FERRY);
      // The picnic's fields on the ferry's id, sequence and times: the same event gets another
      // name, so one name must appear and the other vanish.
      const newEvent = { ...picnic, id, sequence, start, end };
      return eventActions.updateEvent({ oldEvent: find(FERRY), newEvent, ...settle });
    },
    ({ findEvents }) => findEvents(PICNIC).length === 1 && findEvents(FERRY).length === 0,
  ],
  [
    "move",
    "Events/UPDATE_EVENT_SUCCESS",
    (find) => moveByHour(find(FERRY)),
    ({ getHours }) => String(getHours(FERRY)) === "17:30",
  ],
  [
    "deletion",
    "Events/DELETE_EVENT_SUCCESS",
    (find, settle) => eventActions.deleteEvent({ event: find(FERRY), ...settle }),
    ({ findEvents }) => findEvents(FERRY).length === 0,
  ],
];

/**
 * Kept out of the list above because the test after the next one runs that list with forms to
 * settle, and a switch saves no event.
 */
const switchOn: (typeof writes)[number] = [
  "layer's switch",
  "Events/GET_EVENTS_FOR_LAYER_SUCCESS",
  () => layersActions.toggleLayer(103, true),
  ({ getState }) => getState().events.byUuid.some(({ layerId }) => layerId === 103),
];

it.each([...writes, switchOn])(
  "keeps a %s that came in while the week was being read",
  async (...row) => {
    const [, type, makeAction, isSeen] = row;
    const week = await openWeek();
    // The read begins before the change and ends after it. Its reply is held until the change's
    // success has been heard, so a store that simply took the late reply over would lose the
    // change.
    const release = week.server.hold("get-events");
    const { start: from, end: to } = getVisibleRange(week.getState());
    week.dispatch(eventActions.getEvents({ from, to }));
    // No form callbacks are given here: the changes have to work without them.
    week.dispatch(makeAction(week.find, {}));
    await week.hears(type);
    release();
    await week.hears("Events/GET_EVENTS_DONE");
    expect(isSeen(week)).toBe(true);
  },
);

it.each(writes)("counts a %s as saved although nothing can be read back", async (...row) => {
  const [, type, makeAction, isSeen] = row;
  const week = await openWeek();
  const settled: string[] = [];
  // The read that would bring the saved event back fails, so the store has to show the change
  // without it.
  week.server.disturb("get-events", { error: { name: "broken" } });
  week.dispatch(
    makeAction(week.find, {
      resolveForm: () => settled.push("saved"),
      rejectForm: () => settled.push("failed"),
    }),
  );
  await week.hears(type);
  await vi.waitFor(() => expect(isSeen(week)).toBe(true));
  // Only a failure is ruled out. A "saved" can't be demanded of each row, since the move takes no
  // callbacks and leaves the list empty.
  expect(settled).not.toContain("failed");
  expect(week.getState().notifications).toEqual([]);
});

it("makes one event of a creation whose answer is lost, also when its user has to try again", async () => {
  const { create, server, findEvents, getSent, toHost } = await openWeek();
  server.disturb("create-event", { isCut: true });
  // Nobody can say yet whether it is there.
  server.disturb("get-modified-events", { error: { name: "down" } });
  // The second look has to fail as well, or the event would be found and the form would hear of a
  // success.
  server.disturb("get-modified-events", { error: { name: "down" } });
  await expect(create()).rejects.toThrow();
  // The same values again. This time the server can be asked, the event of the first try is found,
  // and no second creation is sent.
  await create();
  expect(getSent("create-event")).toHaveLength(1);
  expect(findEvents(PICNIC)).toHaveLength(1);
  expect(toHost.map(([name]) => name)).toEqual(["ERROR_CREATE_EVENT", "SUCCESS_CREATE_EVENT"]);

  // Whoever wants a second one gets it.
  await create();
  // The earlier creation has been settled by now, so equal values no longer stand for the same
  // wish.
  expect(findEvents(PICNIC)).toHaveLength(2);
});

it("makes one event, too, when its user has left the form and asks for the same before the answer", async () => {
  const { create, server, findEvents, getSent } = await openWeek();
  const release = server.hold("create-event");
  const created = [create(), create()];
  // Waits for some request without saying how many, so that a second one shows up in the count at
  // the end.
  await vi.waitFor(() => expect(getSent("create-event")).not.toHaveLength(0));
  release();
  await Promise.all(created);
  expect(getSent("create-event")).toHaveLength(1);
  expect(findEvents(PICNIC)).toHaveLength(1);
});

it("makes one event, too, of what its user enters again while the week shows the first one", async () => {
  const { create, dispatch, server, findEvents, getSent } = await openWeek();
  const release = server.hold("create-event");
  const first = create();
  await vi.waitFor(() => expect(getSent("create-event")).toHaveLength(1));
  // The creation's answer is still held, but the event is there on the server, and this brings it
  // into the week. The second form then starts while its twin is already on show.
  dispatch(eventActions.getModifiedEvents());
  await vi.waitFor(() => expect(findEvents(PICNIC)).toHaveLength(1));
  const second = create();
  release();
  await Promise.all([first, second]);
  expect(getSent("create-event")).toHaveLength(1);
});

it("saves what a form has got since its silent creation into that event, and makes another form's", async () => {
  const { create, server, getSent } = await openWeek();
  server.disturb("create-event", { isCut: true });
  // The texts only say who uses up each failure: the search after the first creation, the week's
  // own refresh, and the search for the second form.
  for (const _ of ["by the search", "by the week", "by the next search"]) {
    server.disturb("get-modified-events", { error: { name: "down" } });
  }
  const asking = { addParlocamLink: true };
  // Both forms ask for the same thing and hear that the server is down. Neither learns that the
  // first request has made the event.
  await expect(create(asking, "left")).rejects.toMatchObject({ name: "down" });
  // It was left, and the same entered again.
  const form = "first";
  await expect(create(asking, form)).rejects.toMatchObject({ name: "down" });
  // Other values from another form must not be mixed up with the silent event: this one gets a
  // creation of its own.
  await create({ name: "Walk" }, "second");

  const later = { ...asking, name: "Supper", start: picnic.start + DAY, end: picnic.end + DAY };
  // The event can't be saved like that, but it is there: nobody wants another one.
  server.disturb("update-event", { error: { name: "busy-overlap" } });
  // The form has moved on since, so its new values go out as a change of the event it had made.
  // The refusal reaches the form, but must not lead to another creation.
  await expect(create(later, form)).rejects.toMatchObject({ name: "busy-overlap" });
  // Nor may the user's text take away what others have written there meanwhile.
  const made = server.calendar.events.find(({ name }) => name === PICNIC);
  // Somebody else fills in the place. The form's own is still empty, as it was at the creation, so
  // it has nothing to say about it and the pier must survive the next save.
  Object.assign(made ?? {}, { location: "On the pier" });
  server.disturb("update-event", { isCut: true });
  await create({ ...later, attendees: [jonas.email], description: "Bring salt" }, form);
  // The typed text takes the place of the one with the link.
  expect(getSent("update-event").at(-1)).toMatchObject(asking);
  // One for the event that became Supper and one for Walk, however often the first form was saved.
  expect(getSent("create-event")).toHaveLength(2);
  expect(server.calendar.events.slice(-2)).toMatchObject([
    { name: "Supper", location: "On the pier", attendees: { [jonas.email]: "undecided" } },
    { name: "Walk", attendees: {} },
  ]);
});

it.each([
  { how: "taken out, with its link in the text", before: true, text: "" },
  { how: "added, and leaves the text to others", before: false, text: undefined },
])("saves that a silent event's video meeting was $how", async ({ before, text }) => {
  const { create, server, getSent } = await openWeek();
  const form = "first";
  server.disturb("create-event", { isCut: true });
  for (const _ of ["by the search", "by the week"]) {
    server.disturb("get-modified-events", { error: { name: "down" } });
  }
  // The event is made, but the form is told of a failure. Both looks for it have been made to
  // fail.
  await expect(create({ addParlocamLink: before }, form)).rejects.toMatchObject({ name: "down" });
  // The same form with the one switch turned round, which has to arrive as a change.
  await create({ addParlocamLink: !before }, form);
  const [change] = getSent("update-event");
  expect(change).toMatchObject({ addParlocamLink: !before });
  // Taking the meeting out sends the form's empty text, to replace the one with the link. Adding
  // one sends no description at all, so that whatever others wrote stays.
  expect(Object(change).description).toBe(text);
});

it("finds the new event on a phone whose clock is ahead of the server's, before anything was loaded", async () => {
  Object.assign(Environment, { isStaticPageInMobileApp: true });
  // Only Date is faked, so timers still run and the waiting works. The client is two minutes
  // ahead: a search that trusted its clock would begin after the event was made and miss it.
  vi.useFakeTimers({ toFake: ["Date"], now: SAMPLE_NOW + 2 * MINUTE });
  // Environment is one object shared by the tests, so it must be put back even if this one fails.
  onTestFinished(() => {
    Object.assign(Environment, { isStaticPageInMobileApp: false });
    vi.useRealTimers();
  });
  // Just the event saga is started and the grid is never initialised, so no earlier read has told
  // the client the server's time.
  const { dispatch, getSent, server } = await openStore("/event", [eventsSaga]);
  server.disturb("create-event", { isCut: true });
  await new Promise<unknown>((resolveForm, rejectForm) =>
    dispatch(eventActions.createEvent({ values: picnic, resolveForm, rejectForm })),
  );
  // One request means that the event was found rather than asked for again.
  expect(getSent("create-event")).toHaveLength(1);
});

it("takes no other event for a new one whose request was lost", async () => {
  const { server, ...week } = await openWeek();
  const create = () => week.create({ meta: { organizer: nora.email } });
  const { events } = server.calendar;
  const countPicnics = () => events.filter(({ name }) => name === PICNIC).length;
  await create();
  const { start, end } = events.find(({ name }) => name === PICNIC) ?? { start: 0, end: 0 };
  // Two near twins with the same name and times: one differs in its organizer, the other in its
  // layer.
  for (const other of [{ organizer: jonas.email }, { layerIds: [FAMILY] }]) {
    const id = server.calendar.makeId();
    server.calendar.add(makeEvent({ id, name: PICNIC, start, end, ...other }));
  }
  // This time the creation itself fails, so there is nothing to find and the form must hear of it.
  // The count stays at 3: the first picnic and its two twins.
  server.disturb("create-event", { status: 500 });
  await expect(create()).rejects.toThrow();
  expect(countPicnics()).toBe(3);
  // Nor what has answered another form since.
  await week.create({ description: "Bring salt" });
  // The fourth picnic belongs to the form with the description. Trying the failed one again must
  // not settle for that, so a fifth is made.
  await create();
  expect(countPicnics()).toBe(5);
});

it.each([
  ["nothing", {}],
  ["a description", { description: "Bring chairs" }],
  ["a title", { name: "Lunch" }],
  ["another day", { start: SAMPLE_NOW + 3 * DAY, end: SAMPLE_NOW + 3 * DAY + HOUR }],
])(
  "counts a change of the rest of a series as saved whose answer was lost, and saves %s typed since",
  async (_, typed) => {
    const { findEvents, server, updateRest } = await openWeek();
    const days = findEvents(STAND_UP).sort((one, other) => one.start - other.start);
    // The series is split at the first day that lies at least a day ahead, so the earlier days
    // keep their old name.
    const oldEvent = days.find(({ start }) => start >= SAMPLE_NOW + DAY);
    if (!oldEvent) {
      throw new Error("The sample has no such series.");
    }
    const { id, sequence, start, end } = oldEvent;
    // The sample's series is told from the new one by this type when the server's events are
    // counted below.
    const repetition = { type: "daily" as const, each: 1 };
    const first = { ...picnic, id, sequence, start, end, repetition };
    // Three lost answers in a row are enough for the form to hear of a failure.
    for (let attempt = 0; attempt < 3; attempt++) {
      server.disturb("update-event", { isCut: true });
    }
    await expect(updateRest(oldEvent, first)).rejects.toThrow();
    // Meanwhile the week shows it.
    await vi.waitFor(() => expect(findEvents(PICNIC)).not.toEqual([]));

    // With nothing typed the second save repeats the first; in the other rows it also carries what
    // was entered after the failure.
    const last = { ...first, ...typed };
    await updateRest(oldEvent, last);
    const { name, description } = last;
    const made = server.calendar.events.filter((event) => event.repetition?.type === "daily");
    // Matching against a list of one also checks the number: the repeated save must not leave a
    // second daily series behind.
    expect(made).toMatchObject([{ name, description, start: expect.any(Number) }]);
    // The server's time is turned into text and parsed again before it is compared with the
    // client's.
    expect(parse(toText(made[0]?.start ?? 0))).toBe(last.start);
    // Nor does the week show it where it was.
    expect(findEvents(name).filter((event) => event.start < last.start)).toEqual([]);
  },
);

it("counts a series as saved whose changed day, from which it was edited, went with the lost answer", async () => {
  const { findEvents, server, updateRest } = await openWeek();
  // The day that was changed by itself, and below it an ordinary one of the same series. The edit
  // starts from the first but is applied to the series of the second.
  const day = findEvents(STAND_UP).find(({ isRecurrence }) => isRecurrence);
  const oldEvent = findEvents(STAND_UP).find(({ isRecurrence }) => !isRecurrence);
  if (!day || !oldEvent) {
    throw new Error("The sample has no such series.");
  }
  const { id, sequence, instanceStartTs: start } = day;
  const repetition = { type: "daily" as const, each: 1 };
  const newEvent = { ...picnic, id, sequence, start, end: start + HOUR, repetition };
  // The ordinary record is given the changed day's instance, so the rest of the series begins
  // there, while the values carry the changed day's id.
  const save = () => updateRest(oldEvent.set("instanceStartTs", start), newEvent);
  server.disturb("update-event", { isCut: true });
  // It must resolve although the id it was sent with is gone: the day went with the very change
  // whose answer was lost.
  await save();
  expect(findEvents(PICNIC)).not.toEqual([]);

  // Others may truly have deleted it.
  await expect(save()).rejects.toMatchObject({ name: "event-not-found" });
});

it("takes no series that others have made anew for the deleted one that is saved", async () => {
  const { findEvents, server, updateRest } = await openWeek();
  const [oldEvent] = findEvents(STAND_UP).filter(({ isRecurrence }) => !isRecurrence);
  const series = server.calendar.events.find(({ id }) => id === oldEvent?.id);
  if (!oldEvent || !series) {
    throw new Error("The sample has no such series.");
  }
  const { id, name, start, end } = oldEvent;
  server.calendar.remove([series]);
  // The new series has the old one's name and times, but another id and external id. Likeness
  // alone must not make it the one being saved.
  server.calendar.add({ ...series, id: 5000, externalId: "anew" });
  const newEvent = { ...picnic, id, name, start, end, attendees: [jonas.email] };
  await expect(updateRest(oldEvent, newEvent)).rejects.toMatchObject({ name: "event-not-found" });
});

it("shows what it has created, and tells the application where it is", async () => {
  const { dispatch, getState, hears, server, toHost } = await openWeek();
  const resolveForm = vi.fn();
  // The event goes into a layer other than the picnic's usual one, and that layer has to be
  // switched on for it to be seen.
  const values = { ...picnic, layerId: 103 };
  dispatch(eventActions.createEvent({ values, resolveForm }));
  await hears("Layers/TOGGLE_LAYER_SUCCESS");
  // Without such an event the id would be undefined, and the address expected below would not
  // match.
  const { id } = server.calendar.events.find(({ name }) => name === PICNIC) ?? {};
  expect(toHost).toEqual([["SUCCESS_CREATE_EVENT", `https://calendar.test/event/${id}`]]);
  expect(resolveForm).toHaveBeenCalledWith(values, id);
  expect(getState().layers.byId.get("103")?.isToggledOn).toBe(true);
});

it("deletes one day of a series, and nothing twice", async () => {
  const { dispatch, find, findEvents, getState, hears, server } = await openWeek();
  const event = find(STAND_UP);
  dispatch(eventActions.deleteEvent({ event }));
  await hears("Logging/delete-event");
  // The series had five days in the store, and only one may go.
  expect(findEvents(STAND_UP)).toHaveLength(4);

  // The event is deleted but the answer is lost. A repeated request finds nothing, which has to
  // count as done and not as an error.
  server.disturb("delete-event", { isCut: true });
  const resolveForm = vi.fn();
  dispatch(eventActions.deleteEvent({ event: find(FERRY), resolveForm }));
  await vi.waitFor(() => expect(resolveForm).toHaveBeenCalled());
  expect(findEvents(FERRY)).toEqual([]);
  expect(getState().notifications).toEqual([]);
});

it("goes on only with an answer that was saved", async () => {
  const { dispatch, find, findEvents, getState, hears, server, actions } = await openWeek();
  const event = find("Sponsors' tour");
  const resolve = vi.fn();
  // The creator takes the form first and the answer second. The same action is sent twice below,
  // once to be refused and once to be saved.
  const refuse = eventActions.makeUpdateDecision({ form: "f" })({ event, decision: "no", resolve });

  server.disturb("handle-reply", { error: { name: "inv-is-missing" } });
  dispatch(refuse);
  // The mark is kept under the event's uuid and is set at once by the dispatch.
  expect(getState().event.isUpdatingDecision).toEqual({ [event.uuid]: true });
  await hears("Events/UPDATE_DECISION_DONE");
  expect(getState().event.isUpdatingDecision).toEqual({});
  expect(getState().notifications.map(({ level }) => level)).toEqual(["error"]);
  // The asker hears nothing of the failed answer, and the event stays in the week.
  expect(resolve).not.toHaveBeenCalled();
  expect(findEvents(event.name)).toHaveLength(1);

  // The first round has left the same closing action in the list; without this the next wait would
  // end at once.
  actions.length = 0;
  dispatch(refuse);
  await hears("Events/UPDATE_DECISION_DONE");
  expect(resolve).toHaveBeenCalledTimes(1);
  expect(findEvents(event.name)).toEqual([]);
});

it("lets only a company's server look for rooms, in the organizer's name", async () => {
  const { dispatch, getSent, hears } = await openWeek();
  const values = { ...picnic, meta: { organizer: "amira.nasser@mailbox.example" } };
  const create = async () => {
    dispatch(eventActions.createEvent({ values, officesToStartBooking: [1] }));
    await hears("Events/CREATE_EVENT_SUCCESS");
  };
  await create();
  // The offices were given, but outside a corporate environment no search is requested.
  expect(getSent("update-event-resources-booking")).toEqual([]);
  Object.assign(Environment, { isCorp: true });
  onTestFinished(() => void Object.assign(Environment, { isCorp: false }));
  await create();
  // The success of the first creation already satisfies the wait inside create, so the request has
  // to be waited for here. The organizer is the part before the @.
  await vi.waitFor(() =>
    expect(getSent("update-event-resources-booking")).toEqual([
      { eventId: expect.any(Number), officeIds: [1], organizer: "amira.nasser" },
    ]),
  );
});

it("looks for rooms on the saved days of a series alone, also where others begin at that moment", async () => {
  Object.assign(Environment, { isCorp: true });
  onTestFinished(() => void Object.assign(Environment, { isCorp: false }));
  const { dispatch, findEvents, getSent, server } = await openWeek();
  const findKept = (name: string) => server.calendar.events.find((event) => event.name === name);
  // Saves one day of the series, or the rest from it, under a name of its own, by which the
  // server's event can then be found. It returns the id that the room search should name.
  const save = async (name: string, day: number, start: number, applyToFuture = false) => {
    const oldEvent = findEvents(STAND_UP).find(({ instanceStartTs }) => instanceStartTs === day);
    if (!oldEvent) {
      throw new Error("The series has no such day.");
    }
    const { id, sequence } = oldEvent;
    const newEvent = { ...picnic, name, id, sequence, start, end: start + HOUR };
    const change = { oldEvent, newEvent, applyToFuture, officesToStartBooking: [1] };
    await new Promise<unknown>((resolveForm, rejectForm) =>
      dispatch(eventActions.updateEvent({ ...change, resolveForm, rejectForm })),
    );
    return findKept(name)?.id;
  };
  const getSearched = () =>
    getSent("update-event-resources-booking").map((search) => Object(search).eventId);

  // The new event isn't found.
  server.disturb("get-events", { error: { name: "down" } });
  // With the read failing, the client can't learn the new event's id, so no search may be sent for
  // it. The next list of searches proves that, as it holds only the second day's.
  await save("Lost", SAMPLE_NOW + DAY, SAMPLE_NOW + HOUR);
  // A server may count as it likes.
  Object.assign(findKept("Lost") ?? {}, { id: 99_999 });
  // Begins at the same moment as the event saved before, which now has the higher id. Neither the
  // start nor the largest number is enough to tell which one was just saved.
  const day = await save("Walk", SAMPLE_NOW + 2 * DAY, SAMPLE_NOW + HOUR);
  await vi.waitFor(() => expect(getSearched()).toEqual([day]));
  // Here the rest of the series moves to a day earlier than the instance it was edited from, and
  // the search has to name that new series.
  const rest = await save("Swim", SAMPLE_NOW - DAY, SAMPLE_NOW - 2 * DAY, true);
  await vi.waitFor(() => expect(getSearched()).toEqual([day, rest]));
});

it("looks for rooms before the form has gone: the page may be closed with it", async () => {
  Object.assign(Environment, { isCorp: true });
  onTestFinished(() => void Object.assign(Environment, { isCorp: false }));
  const { dispatch, find, getSent, server } = await openWeek();
  const oldEvent = find(STAND_UP);
  const { id, sequence, start, end } = oldEvent;
  const newEvent = { ...picnic, id, sequence, start, end };
  // An empty disturbance comes ahead of the hold, so that the read which finds the saved day can
  // pass.
  server.disturb("get-events", {});
  // The week is still being read back.
  onTestFinished(server.hold("get-events"));
  dispatch(eventActions.updateEvent({ oldEvent, newEvent, officesToStartBooking: [1] }));
  // The reply held above is released only when the test ends, so the search has to go out without
  // waiting for the week.
  await vi.waitFor(() => expect(getSent("update-event-resources-booking")).toHaveLength(1));
});

it("keeps a colleague's week whole when one of her events is changed", async () => {
  const { dispatch, find, findEvents, hears } = await openWeek("/week/amira.nasser");
  const isHers = ({ ownerId }: EventRecord) => ownerId === "amira.nasser";
  // Checked beforehand, since the last expectation would prove nothing if the week had held none
  // of her events.
  expect(findEvents("Amira and Nora").filter(isHers)).not.toEqual([]);
  dispatch(eventActions.deleteEvent({ event: find("Amira and Nora"), applyToFuture: false }));
  // The end of the read after the deletion: her events must still be there once its reply has been
  // taken in.
  await hears("Events/GET_EVENTS_DONE");
  expect(findEvents("Amira and Nora").filter(isHers)).not.toEqual([]);
});
