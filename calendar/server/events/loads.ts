import { put } from "redux-saga/effects";
import { getPrivateToken, isEmbedRoute } from "../../core/embed/selectors.ts";
import { eventActions } from "../../core/events/actions.ts";
import { getLastUpdateTs } from "../../core/events/selectors.ts";
import { getToggledLayerIds } from "../../core/layers/selectors.ts";
import { showErrorNotification } from "../../core/notifications/notifications.ts";
import { call, type Saga, select } from "../saga/effects.ts";
import { every, throttled } from "../saga/sagaGroup.ts";
import type { EventsApi } from "./EventsApi.ts";
import type { FreshRead } from "./FreshRead.ts";
import { getVisibleRange } from "./shownEvents.ts";

type NetworkLoad = ReturnType<typeof eventActions.getEventsNetwork>;
type LoginLoad = ReturnType<typeof eventActions.getEventsByLogin>;

/** How events come from the server. Whoever waits for a range hears of its end in any case. */
export const loads = (api: EventsApi, fresh: FreshRead) => ({
  getEventsNetwork: every(
    eventActions.getEventsNetwork,
    function* getEventsNetwork({ payload: { from, to } }: NetworkLoad): Saga {
      try {
        const reply = yield* fresh.read(function* () {
          const layerId = yield* select(getToggledLayerIds);
          const isEmbedded = yield* select(isEmbedRoute);
          const layerToken = isEmbedded ? yield* select(getPrivateToken) : undefined;
          return layerId.length > 0
            ? yield* call(() => api.getEvents({ from, to, layerId, layerToken }))
            : undefined;
        });
        if (reply) {
          yield put(eventActions.getEventsSuccess({ ...reply, from, to }));
        }
        yield put(eventActions.getEventsDone({ from, to }));
      } catch (error) {
        yield put(eventActions.getEventsDone({ error, from, to }));
        throw error;
      }
    },
  ),

  getEventsByLogin: every(
    eventActions.getEventsByLogin,
    function* getEventsByLogin({ type: _, ...query }: LoginLoad): Saga {
      const { from, to, login: ownerId } = query;
      try {
        const reply = yield* fresh.read(() => call(() => api.getEventsByLogin(query)));
        yield put(eventActions.getEventsSuccess({ ...reply, from, to, ownerId }));
        yield put(eventActions.getEventsDone({ from, to }));
      } catch (error) {
        yield put(showErrorNotification({ error }));
        yield put(eventActions.getEventsDone({ error, from, to }));
        throw error;
      }
    },
  ),

  getEventsForLayer: every(eventActions.getEventsForLayer, function* ({ layerId }) {
    const range = yield* fresh.read(function* () {
      const { start: from, end: to } = yield* select(getVisibleRange);
      return { from, to, ...(yield* call(() => api.getEvents({ layerId, from, to }))) };
    });
    yield put(eventActions.getEventsForLayerSuccess({ ...range, layerId }));
  }),

  getModifiedEvents: throttled(5000)(eventActions.getModifiedEvents, function* () {
    const reply = yield* fresh.read(function* () {
      const since = yield* select(getLastUpdateTs);
      const { start: from, end: to } = yield* select(getVisibleRange);
      return yield* call(() => api.getModifiedEvents({ since, from, to }));
    });
    yield put(eventActions.getModifiedEventsSuccess(reply));
  }),
});
