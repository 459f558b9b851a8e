/*
 * Runs the schedule's selectors on a store with the real reducers, filled by the same kinds of
 * actions that the application dispatches. The tests cover which events land on which day, whose
 * events are shown, and which day objects survive a change.
 */
import { combineReducers, legacy_createStore as createStore } from "redux";
import { beforeEach, expect, it } from "vitest";
import { HOUR, parse, setDateConfig } from "../dates/dates.ts";
import { eventActions } from "../events/actions.ts";
import type { EventData } from "../events/EventData.ts";
import { layersActions } from "../layers/actions.ts";
import { locationChange } from "../router/routerReducer.ts";
import { createSlices } from "../store/slices.ts";
import { scheduleActions } from "./actions.ts";
import { getScheduleDays, getScheduleEventsCount, getSchedulePerson } from "./selectors.ts";

// A zero offset ties the written times to fixed moments.
beforeEach(() => setDateConfig({ weekStartDay: 1, timezoneOffset: 0 }));

/**
 * The data comes last, so it can replace the layer or the end, which is otherwise one hour after
 * the start.
 */
const makeEvent = (id: number, start: string, data: EventData = {}): EventData => ({
  id,
  layerId: 1,
  start,
  end: parse(start) + HOUR,
  instanceStartTs: start,
  ...data,
});

function openSchedule(pathname: string) {
  const store = createStore(combineReducers(createSlices()));
  // Here the last day is included, while the schedule's own range ends at the first moment of 9
  // March; both mean the same seven days.
  const range = { from: "2020-03-02", to: "2020-03-08", lastUpdateTs: 1 };
  for (const action of [
    locationChange({ pathname, search: "", hash: "" }),
    layersActions.getLayersSuccess({ layers: [{ id: 1 }, { id: 2, isToggledOn: false }] }),
    scheduleActions.updateRangeSuccess(parse("2020-03-02"), parse("2020-03-09")),
    eventActions.getEventsSuccess({
      ...range,
      events: [
        makeEvent(1, "2020-03-03T12:00"),
        makeEvent(2, "2020-03-03T10:00"),
        makeEvent(3, "2020-03-03T11:00", { layerId: 2 }),
        makeEvent(4, "2020-03-04T10:00", { end: "2020-03-06T10:00" }),
      ],
    }),
    eventActions.getEventsSuccess({
      ...range,
      ownerId: "ann",
      events: [makeEvent(5, "2020-03-05T10:00", { layerId: 2 })],
    }),
  ]) {
    store.dispatch(action);
  }
  return store;
}

it("lists the days of the range, without the events of hidden layers", () => {
  const state = openSchedule("/schedule").getState();
  const days = getScheduleDays(state);
  // Event 3 is missing because its layer is off. Event 2 starts at 10:00 and so precedes event 1
  // at 12:00, and event 4 appears on each of the three days it touches.
  expect(days.map(({ common, allDay }) => [...common, ...allDay].map(({ id }) => id))).toEqual([
    [],
    [2, 1],
    [4],
    [4],
    [4],
    [],
    [],
  ]);
  // Two events on 3 March, and one event counted on three days.
  expect(getScheduleEventsCount(state)).toBe(5);
});

it("shows all of another person, whose address may hold a sign twice", () => {
  // Event 5 counts although layer 2 is off, since layers are ignored for another person.
  expect(getScheduleEventsCount(openSchedule("/schedule/ann").getState())).toBe(1);
  // The last sign divides login from domain.
  expect(getSchedulePerson(openSchedule("/schedule/a@b@c.test").getState())).toEqual({
    login: "a@b",
    email: "a@b@c.test",
  });
});

it("makes one day new for one changed event", () => {
  const store = openSchedule("/schedule");
  const before = getScheduleDays(store.getState());
  const event = before[1]?.common[0];
  if (event) {
    store.dispatch(eventActions.updateEventHovered({ event }));
  }
  const after = getScheduleDays(store.getState());
  // Only 3 March, which holds the hovered event, is a new object.
  expect(after.map((day, index) => day === before[index])).toEqual([
    true,
    false,
    true,
    true,
    true,
    true,
    true,
  ]);
});
