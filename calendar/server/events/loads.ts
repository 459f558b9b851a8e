import isEqual from "react-fast-compare";
import { put } from "redux-saga/effects";
import { add, now, parse, startOf } from "../../core/dates/dates.ts";
import { getPrivateToken, isEmbedRoute } from "../../core/embed/selectors.ts";
import { type EventsRange, eventActions } from "../../core/events/actions.ts";
import type { LayerId } from "../../core/events/EventData.ts";
import { getLastUpdateTs } from "../../core/events/selectors.ts";
import { getGrid } from "../../core/grid/selectors.ts";
import { layersActions } from "../../core/layers/actions.ts";
import { getToggledLayerIds } from "../../core/layers/selectors.ts";
import { EventsPersistor } from "../../core/persistence/EventsPersistor.ts";
import { call, type Saga, select } from "../saga/effects.ts";
import { every, throttled } from "../saga/sagaGroup.ts";
import { attempt } from "./attempt.ts";
import type { EventsApi } from "./EventsApi.ts";
import { askForShown, type Exchange } from "./Exchange.ts";
import { getShownPerson, getVisibleRange, loadEvents, tellFailure } from "./shownEvents.ts";
import { forgetGoneEvents } from "./storedDays.ts";

/** How far ahead the application keeps events for itself. */
const OFFLINE_DAYS = 3;

/** How the events of days come. Whoever waits for them hears of the end in any case. */
export function loads(api: EventsApi, exchange: Exchange) {
  /** Those of the newest load. */
  let shownLayers: readonly LayerId[] = [];

  function* loadShownLayers({ from, to }: EventsRange) {
    const layerId = yield* select(getToggledLayerIds);
    shownLayers = layerId;
    // A foreign token must not travel with the user's own loads.
    const isEmbedded = yield* select(isEmbedRoute);
    const layerToken = isEmbedded ? yield* select(getPrivateToken) : undefined;
    return layerId.length > 0
      ? { layerId, reply: yield* call(() => api.getEvents({ from, to, layerId, layerToken })) }
      : undefined;
  }

  /**
   * Changes are asked for since the last load. A late answer for days that the user doesn't look at
   * tells nothing of those that he sees: what has changed there meanwhile would never come.
   */
  function* withOldTs<Reply extends { lastUpdateTs: number }>(reply: Reply): Saga<Reply> {
    const lastUpdateTs = Math.min(reply.lastUpdateTs, yield* select(getLastUpdateTs));
    return { ...reply, lastUpdateTs };
  }

  function* loadRange({ from, to }: EventsRange): Saga {
    try {
      const read = yield* exchange.read(() => loadShownLayers({ from, to }));
      const loaded = read.reply;
      if (loaded) {
        const { start, end } = yield* select(getVisibleRange);
        const isShown = parse(from) === start && parse(to) === end;
        const reply = isShown ? loaded.reply : yield* withOldTs(loaded.reply);
        yield put(eventActions.getEventsSuccess({ ...reply, from, to }));
        if (read.isOutdated) {
          yield put(eventActions.getModifiedEvents());
        }
      }
      yield put(eventActions.getEventsDone({ from, to }));
      if (loaded) {
        yield* forgetGoneEvents({ from, to }, loaded.layerId);
      }
    } catch (error) {
      yield put(eventActions.getEventsDone({ error, from, to }));
      throw error;
    }
  }

  return {
    getEventsNetwork: every(eventActions.getEventsNetwork, ({ payload }) => loadRange(payload)),

    getEventsOffline: every(eventActions.getEventsOffline, function* ({ payload: { from, to } }) {
      try {
        const layersIds = yield* select(getToggledLayerIds);
        const range = { from: parse(from), to: parse(to), layersIds };
        yield* call(() => EventsPersistor.rehydrateEvents(range));
        yield put(eventActions.getEventsDone({ from, to }));
      } catch (error) {
        yield put(eventActions.getEventsDone({ error, from, to }));
        throw error;
      }
    }),

    getEventsByLogin: every(eventActions.getEventsByLogin, function* ({ type: _, ...query }) {
      const { from, to, login: ownerId } = query;
      try {
        // Where others' changes have outdated it, `reloadPerson` has begun another load.
        const read = yield* exchange.read(() => call(() => api.getEventsByLogin(query)));
        // Busy times must not take the place of the events that a grid shows by now.
        if (!query.opaqueOnly || (yield* select(getGrid)).currentView === "schedule") {
          const reply = yield* withOldTs(read.reply);
          yield put(eventActions.getEventsSuccess({ ...reply, from, to, ownerId }));
        }
        yield put(eventActions.getEventsDone({ from, to }));
      } catch (error) {
        yield put(eventActions.getEventsDone({ error, from, to }));
        throw error;
      }
    }),

    getEventsForLayer: every(eventActions.getEventsForLayer, function* ({ layerId }) {
      const { range, reply } = yield* exchange.readShown(function* ({ start: from, end: to }) {
        const reply = yield* call(() => api.getEvents({ layerId, from, to }));
        return { range: { from, to }, reply };
      });
      const { events } = reply;
      yield put(eventActions.getEventsForLayerSuccess({ ...range, events, layerId }));
      yield* forgetGoneEvents(range, [layerId]);
    }),

    getModifiedEvents: throttled(5000)(eventActions.getModifiedEvents, function* () {
      const read = yield* exchange.read(() =>
        askForShown(function* ({ start: from, end: to }) {
          const since = yield* select(getLastUpdateTs);
          return { since, changes: yield* call(() => api.getModifiedEvents({ since, from, to })) };
        }),
      );
      const { since, changes } = read.reply;
      // An outdated load has come meanwhile: what it has undone is still to be asked for.
      const isSetBack = (yield* select(getLastUpdateTs)) < since;
      const reply = isSetBack ? yield* withOldTs(changes) : changes;
      yield put(eventActions.getModifiedEventsSuccess(reply));
    }),

    updateOfflineData: every(eventActions.updateOfflineData, function* () {
      try {
        const from = startOf(now(), "day");
        const range = { from, to: add(from, OFFLINE_DAYS, "day") };
        yield* attempt("getEventsNetwork", () => loadRange(range));
        yield put(eventActions.updateOfflineDataSuccess());
      } catch (error) {
        yield put(eventActions.updateOfflineDataFailure());
        throw error;
      }
    }),

    /** A load that began before may lack their events, or bring back what was. */
    noteChange: every(
      [
        layersActions.toggleLayerSuccess,
        layersActions.deleteLayerSuccess,
        layersActions.shareLayerSuccess,
        layersActions.createFeedSuccess,
        layersActions.importLayerSuccess,
      ],
      () => call(exchange.noteChange),
    ),

    noteOthersChange: every(eventActions.getModifiedEventsSuccess, () =>
      call(exchange.noteOthersChange),
    ),

    /** The list of layers may come as it was: a load at the start isn't worth asking again then. */
    noteNewLayers: every(layersActions.getLayersSuccess, function* () {
      if (!isEqual(shownLayers, yield* select(getToggledLayerIds))) {
        exchange.noteChange();
      }
    }),

    /** Changes are read back for the user alone, and take others' copies of the event with them. */
    reloadPerson: every(
      [
        eventActions.createEventSuccess,
        eventActions.updateEventSuccess,
        eventActions.deleteEventSuccess,
        eventActions.getModifiedEventsSuccess,
      ],
      function* () {
        if (yield* select(getShownPerson)) {
          const error = yield* loadEvents(yield* select(getVisibleRange));
          yield* tellFailure(error, "loadEventsFailed");
        }
      },
    ),
  };
}
