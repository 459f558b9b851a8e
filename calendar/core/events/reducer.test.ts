/*
 * Runs the events reducer on real actions and checks which events are held, on which day they are
 * found, and which objects stay the same. Each test builds a state with load, applies further
 * actions through run, and reads the result by id from byUuid or by day through the selector.
 * Reading both ways matters, because an event can be right in one map and misplaced in the other.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { HOUR, parse, setDateConfig, setWeekStart } from "../dates/dates.ts";
import { layersActions } from "../layers/actions.ts";
import { EventsDayKey } from "../persistence/EventsDayKey.ts";
import { rehydrated } from "../persistence/rehydrated.ts";
import { settingsActions } from "../settings/actions.ts";
import type { ActionOf } from "../store/actions.ts";
import { eventActions } from "./actions.ts";
import type { EventData } from "./EventData.ts";
import { EventRecord, withTimes } from "./EventRecord.ts";
import { eventsReducer } from "./reducer.ts";
import { getOwnerIndex, makeGetEventsInBucket } from "./selectors.ts";
import type { EventsState } from "./state.ts";

type Actions =
  | ActionOf<typeof eventActions>
  | ActionOf<typeof layersActions>
  | ActionOf<typeof settingsActions>
  | ReturnType<typeof rehydrated>;

/**
 * One hour long, with an external id made from its id, so two events are copies of each other only
 * where a test says so. The start also serves as instanceStartTs, which is part of the uuid: the
 * same id with another start is another record.
 */
const makeEvent = (id: number, start: string, data: EventData = {}): EventData => ({
  id,
  externalId: `x${id}`,
  layerId: 1,
  start: parse(start),
  end: parse(start) + HOUR,
  instanceStartTs: parse(start),
  ...data,
});

/**
 * Applies the actions in order. Without a state it begins with the reducer's own initial one.
 */
const run = (state: EventsState | undefined, ...actions: Actions[]) =>
  actions.reduce(eventsReducer(), state ?? eventsReducer()(undefined, { type: "" }));

/**
 * The fixed lastUpdateTs of 1 lets later checks tell whether another action has changed it.
 */
const load = (from: string, to: string, events: EventData[], ownerId?: string) =>
  eventActions.getEventsSuccess({ events, from, to, ownerId, lastUpdateTs: 1 });

const getIds = ({ byUuid }: EventsState) => [...byUuid.values()].map(({ id }) => id).sort();
/**
 * Gives the first record with the id, though a series may have several. Throws when there is none,
 * so that a test stops here and not at a later read of undefined.
 */
const find = ({ byUuid }: EventsState, id: number) => {
  const event = byUuid.find((each) => each.id === id);
  if (!event) {
    throw new Error(`No event ${id}`);
  }
  return event;
};
/**
 * Looks in the time index, not in byUuid, so it also shows whether an event was taken away from
 * its old day.
 */
const getDay = (events: EventsState, day: string, owner?: string) =>
  makeGetEventsInBucket("common", "day")({ events }, { timestamp: parse(day) })(owner);

// Set before each test, since one of them moves the start of the week. The zero offset makes
// parsed days begin at midnight UTC.
beforeEach(() => setDateConfig({ weekStartDay: 1, timezoneOffset: 0 }));

describe("a loaded range", () => {
  // Events 1 and 3 sit at the edges: 1 runs from 23:30 on 29 February to 00:30 on 1 March, and 3
  // ends exactly when 8 March begins. Event 5 has the same time as 2 but belongs to anna.
  const held = () =>
    run(
      undefined,
      load("2020-03-01", "2020-03-31", [
        makeEvent(1, "2020-02-29T23:30"),
        makeEvent(2, "2020-03-02T10:00"),
        makeEvent(3, "2020-03-07T23:00"),
        makeEvent(4, "2020-03-08T10:00"),
      ]),
      load("2020-03-01", "2020-03-31", [makeEvent(5, "2020-03-02T10:00")], "anna"),
    );

  it("replaces its owner's events of all its days, and nobody else's", () => {
    // An empty answer for 2 to 7 March removes 2 and 3. Event 3 goes although it starts at 23:00
    // on the 7th, so the last day counts in full.
    const state = run(held(), load("2020-03-02", "2020-03-07", []));
    expect(getIds(state)).toEqual([1, 4, 5]);
  });

  it("keeps what came as it was, so that nothing is drawn again", () => {
    const state = held();
    // Hovering makes a new record without remembered source data, so the loaded event 2 can't be
    // matched by its data. It takes the reuse path instead, which carries the pointer flags over
    // before comparing.
    const again = run(
      state,
      eventActions.updateEventHovered({ event: find(state, 2) }),
      load("2020-03-02", "2020-03-08", [
        makeEvent(2, "2020-03-02T10:00"),
        makeEvent(3, "2020-03-07T23:00"),
        makeEvent(4, "2020-03-08T10:00", { name: "Moved here" }),
      ]),
    );
    expect(find(again, 2).hovered).toBe(true);
    // The check is for the same object, not for equal content: 3 came unchanged, so its day must
    // not be rebuilt. Event 4 has a new name, so the 8th must be.
    expect(getDay(again, "2020-03-07")).toBe(getDay(state, "2020-03-07"));
    expect(getDay(again, "2020-03-08")).not.toBe(getDay(state, "2020-03-08"));
    expect(getOwnerIndex({ events: again }, "common", "anna")).toBe(
      getOwnerIndex({ events: state }, "common", "anna"),
    );
  });

  it("is as the server says, also where an event was changed here", () => {
    const state = held();
    const oldEvent = find(state, 2);
    // The local change isn't marked as in progress, so keepMoved passes over it and the loaded
    // data win.
    const again = run(
      state,
      eventActions.replaceEvent({ oldEvent, newEvent: oldEvent.set("name", "Changed here") }),
      load("2020-03-02", "2020-03-03", [makeEvent(2, "2020-03-02T10:00")]),
    );
    expect(find(again, 2).name).toBe("");
  });

  it("leaves an event where the user has dragged it, until that is saved", () => {
    const state = held();
    const oldEvent = find(state, 2);
    const [start, end] = [parse("2020-03-04T12:00"), parse("2020-03-04T13:00")];
    const newEvent = withTimes(oldEvent, { start, end }).set("isInProgress", true);
    // The moved event lies on the 4th, outside the loaded days, so it isn't among the records
    // being replaced. The answer brings the same uuid back at its old time on the 2nd, and
    // keepMoved has to swap it for the moved record again.
    const again = run(
      state,
      eventActions.replaceEvent({ oldEvent, newEvent }),
      load("2020-03-02", "2020-03-03", [makeEvent(2, "2020-03-02T10:00")]),
    );
    expect(getDay(again, "2020-03-02").size).toBe(0);
    expect([...getDay(again, "2020-03-04").values()]).toEqual([newEvent]);
  });
});

it("shows a layer that is switched on again without what was moved or deleted meanwhile", () => {
  const range = { from: "2020-03-02", to: "2020-03-08", layerId: 1, lastUpdateTs: 1 };
  const state = run(
    undefined,
    load("2020-03-01", "2020-03-31", [
      makeEvent(1, "2020-03-02T10:00"),
      makeEvent(2, "2020-03-03T10:00"),
      makeEvent(3, "2020-03-03T10:00", { layerId: 2 }),
      makeEvent(4, "2020-03-20T10:00"),
    ]),
    eventActions.getEventsForLayerSuccess({
      ...range,
      events: [makeEvent(1, "2020-03-05T10:00")],
    }),
  );
  // Event 1 came with another time, 2 didn't come and is gone, 3 is of another layer, and 4 lies
  // after the loaded days.
  expect(getIds(state)).toEqual([1, 3, 4]);
  expect(getDay(state, "2020-03-02").size).toBe(0);
});

it("takes the list of a changed event or layer for all there is of it", () => {
  // The list for x1 replaces both 1 and 2 with 5, and the empty list for layer 2 removes 3. Event
  // 4 is named by neither. Object keys are strings, so the layer must be found by "2" although its
  // event holds the number 2.
  const state = run(
    undefined,
    load("2020-03-01", "2020-03-31", [
      makeEvent(1, "2020-03-02T10:00"),
      makeEvent(2, "2020-03-03T10:00", { externalId: "x1" }),
      makeEvent(3, "2020-03-03T10:00", { layerId: 2 }),
      makeEvent(4, "2020-03-04T10:00"),
    ]),
    eventActions.getModifiedEventsSuccess({
      eventsByExternalId: { x1: [makeEvent(5, "2020-03-05T10:00", { externalId: "x1" })] },
      eventsByLayerId: { 2: [] },
      lastUpdateTs: 7,
    }),
  );
  expect(getIds(state)).toEqual([4, 5]);
  expect(state.lastUpdateTs).toBe(7);
});

it("never takes brief intervals, which have no external id, for copies of each other", () => {
  const interval = { externalId: null, isInterval: true };
  // With null as external id neither is filed in a group, so getCopies falls back to the single
  // record under the uuid. If they shared a group, deleting 1 would take 2 along.
  const state = run(
    undefined,
    load("2020-03-01", "2020-03-31", [
      makeEvent(1, "2020-03-02T10:00", interval),
      makeEvent(2, "2020-03-03T10:00", interval),
    ]),
  );
  expect(getIds(run(state, eventActions.deleteEventSuccess({ event: find(state, 1) })))).toEqual([
    2,
  ]);
});

it("puts an event back whose move was refused", () => {
  const state = run(
    undefined,
    load("2020-03-01", "2020-03-31", [makeEvent(1, "2020-03-02T10:00")]),
  );
  const oldEvent = find(state, 1);
  const start = parse("2020-03-04T10:00");
  const moved = run(
    state,
    eventActions.replaceEvent({ oldEvent, newEvent: { ...oldEvent.toObject(), start } }),
  );
  expect(getDay(moved, "2020-03-02").size).toBe(0);
  expect(getDay(moved, "2020-03-04").size).toBe(1);
  // The record to remove must be the one now held: its times tell where in the index it has to be
  // taken out.
  const back = run(
    moved,
    eventActions.replaceEvent({ oldEvent: find(moved, 1), newEvent: oldEvent }),
  );
  expect(getDay(back, "2020-03-02").size).toBe(1);
  expect(getDay(back, "2020-03-04").size).toBe(0);
});

describe("an answer to an invitation", () => {
  const attendees = { "me@a.test": { email: "me@a.test" }, "ann@a.test": { email: "ann@a.test" } };
  const series = { externalId: "x", attendees };
  // Two occurrences, on the 2nd and the 9th, each in layers 1 and 2, all in one group. The answer
  // is given on the copy of the 2nd in layer 1.
  const invited = () =>
    run(
      undefined,
      load("2020-03-01", "2020-03-31", [
        makeEvent(1, "2020-03-02T10:00", series),
        makeEvent(1, "2020-03-09T10:00", series),
        makeEvent(1, "2020-03-02T10:00", { ...series, layerId: 2 }),
        makeEvent(1, "2020-03-09T10:00", { ...series, layerId: 2 }),
      ]),
    );
  const answer = (decision: "yes" | "no", applyToAll?: boolean) => {
    const state = invited();
    return run(
      state,
      eventActions.makeUpdateDecisionSuccess({ form: "" })({
        event: find(state, 1),
        decision,
        applyToAll,
        myEmail: "me@a.test",
      }),
    );
  };
  // Writes each record as layer, day of the month and decision, as in "2 9 yes".
  const describeEvents = ({ byUuid }: EventsState) =>
    [...byUuid.values()]
      .map(
        ({ layerId, start, decision }) => `${layerId} ${new Date(start).getUTCDate()} ${decision}`,
      )
      .sort();

  // A plain refusal removes the 2nd from layer 1, marks its copy in layer 2 and leaves the 9th
  // unanswered. Refusing all empties layer 1 and marks both records in layer 2.
  it.each([
    ["yes", undefined, ["1 2 yes", "1 9 yes", "2 2 yes", "2 9 yes"]],
    ["no", undefined, ["1 9 null", "2 2 no", "2 9 null"]],
    ["no", true, ["2 2 no", "2 9 no"]],
  ] as const)("%s, to all: %s", (decision, applyToAll, expected) => {
    expect(describeEvents(answer(decision, applyToAll))).toEqual(expected);
  });

  it("shows in the list of attendees, and outlives the pointer's move", () => {
    // This record comes from before the answer. The pointer's action carries it, so the decision
    // would be lost if the reducer stored the given record instead of changing the held one.
    const before = find(invited(), 1);
    const state = run(
      answer("yes"),
      eventActions.updateEventActivated({ event: before, activated: false }),
    );
    expect(find(state, 1).decision).toBe("yes");
    expect(find(state, 1).attendees).toEqual({
      "me@a.test": { email: "me@a.test", decision: "yes" },
      "ann@a.test": { email: "ann@a.test" },
    });
  });
});

it("files events by new weeks when these begin on another day", () => {
  const state = run(
    undefined,
    load("2020-03-01", "2020-03-31", [makeEvent(1, "2020-03-01T10:00")]),
  );
  // The date settings must change before the action, because the handler works out the weeks from
  // them. 1 March 2020 is a Sunday: its week began on 24 February, and now begins on the day
  // itself.
  setWeekStart(0);
  const restamped = run(
    state,
    settingsActions.updateSettingsSuccess({
      newSettings: { weekStartDay: 0 },
      oldSettings: { weekStartDay: 1 },
    }),
  );
  expect(getDay(restamped, "2020-03-01").size).toBe(1);
  expect(find(restamped, 1).weekTimestamp).toBe(parse("2020-03-01"));
});

it("moves the events of a deleted layer to the one that receives them", () => {
  const state = run(
    undefined,
    load("2020-03-01", "2020-03-31", [makeEvent(1, "2020-03-02T10:00")]),
  );
  const moved = run(state, layersActions.deleteLayerSuccess(1, 3));
  // The layer is part of the uuid, so the moved event must be found under a new key.
  expect([...getDay(moved, "2020-03-02").keys()]).toEqual([
    EventRecord.makeUUID(1, 3, parse("2020-03-02T10:00"), null),
  ]);
  // Without a receiving layer the events go. The id is given as a string here and still matches
  // the number 1.
  expect(getIds(run(state, layersActions.deleteLayerSuccess("1")))).toEqual([]);
});

describe("stored days", () => {
  // Covers several days, 2 March among them, yet event 2 must survive its return: a stored day
  // replaces what has the same key, not what overlaps.
  const trip = new EventRecord(
    makeEvent(1, "2020-03-01T00:00", { end: parse("2020-03-05"), isAllDay: true }),
  );
  const restore = (days: Record<`events:${string}`, Record<string, unknown>>) =>
    run(
      undefined,
      load("2020-03-01", "2020-03-31", [
        makeEvent(2, "2020-03-02T10:00"),
        makeEvent(3, "2020-03-03T10:00"),
      ]),
      rehydrated({ lastUpdateTs: 5, ...days }),
    );

  it("replace what is held under the same keys, and nothing else", () => {
    const saving = trip.set("isInProgress", true);
    const cancelled = new EventRecord(makeEvent(3, "2020-03-03T10:00"));
    const state = restore({
      [`${EventsDayKey.of(trip)}`]: { migrations: {}, [trip.uuid]: saving },
      [`${EventsDayKey.of(cancelled)}`]: {},
    });
    // The empty stored day of event 3 removes it. The trip was stored while being saved, and comes
    // back no longer in progress.
    expect(getIds(state)).toEqual([1, 2]);
    expect(find(state, 1).isInProgress).toBe(false);
    expect(state.lastUpdateTs).toBe(5);
  });

  it("without events change nothing", () => {
    // This day has no event, just its migrations entry. Event 3 stays, and so does the
    // lastUpdateTs of 1, although the stored one is 5.
    const state = restore({ [`events:1:${parse("2020-03-03")}`]: { migrations: {} } });
    expect(getIds(state)).toEqual([2, 3]);
    expect(state.lastUpdateTs).toBe(1);
  });
});
