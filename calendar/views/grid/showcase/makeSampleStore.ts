/*
 * Makes a store from the calendar's own slices and fills it by dispatching actions, as the running
 * application would. The address, the clock and the layers are set before the events are loaded.
 * More events can be dispatched into the same store later through the same loading function.
 */
import { type Action, combineReducers, legacy_createStore as createStore, type Store } from "redux";
import { datetimeActions } from "../../../core/clock/actions.ts";
import { DAY, MINUTE, now, startOf } from "../../../core/dates/dates.ts";
import { eventActions } from "../../../core/events/actions.ts";
import type { EventData } from "../../../core/events/EventData.ts";
import { layersActions } from "../../../core/layers/actions.ts";
import { appHistory } from "../../../core/router/appHistory.ts";
import { locationChange } from "../../../core/router/routerReducer.ts";
import { createSlices } from "../../../core/store/slices.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { sampleLayers } from "./sampleEvents.ts";

export type SampleStore = Store<CalendarState, Action<string>>;

/** The calendar's own store without a server. It follows the address. */
export function makeSampleStore(events: readonly EventData[], time = now()): SampleStore {
  const store: SampleStore = createStore(combineReducers(createSlices()));
  appHistory.listen((location) => store.dispatch(locationChange(location)));
  // The listener is told of changes, so the present address has to be dispatched by hand.
  store.dispatch(locationChange(appHistory.location));
  store.dispatch(
    datetimeActions.update({ dateTs: startOf(time, "day"), timeTs: startOf(time, "minute") }),
  );
  store.dispatch(layersActions.getLayersSuccess({ layers: sampleLayers }));
  loadEvents(store, events);
  return store;
}

/** As a reply of the server brings them. */
export function loadEvents(store: SampleStore, events: readonly EventData[]): void {
  const starts = events.map(({ start }) => Number(start));
  // The range reaches a week past the outermost starts: events on 10 and 14 May give 3 to 21 May.
  // It takes at least one event, since Math.min of nothing is Infinity.
  const [from, to] = [Math.min(...starts) - 7 * DAY, Math.max(...starts) + 7 * DAY];
  // Counted from the real clock, even when the store shows another `time`.
  const lastUpdateTs = now() + MINUTE;
  store.dispatch(eventActions.getEventsSuccess({ events, from, to, lastUpdateTs }));
}
