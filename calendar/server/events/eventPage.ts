/*
 * Turns requests for one event, or for the wording of a repetition, into a call and hands on what
 * comes back. The network and offline loaders both end in the same success or failure action, so
 * whoever waits needn't know the source. Network loads share one variable that lets a late answer
 * be dropped; the offline loader neither reads nor sets it.
 */
import { put } from "redux-saga/effects";
import { parse } from "../../core/dates/dates.ts";
import { eventActions } from "../../core/events/actions.ts";
import { showErrorNotification } from "../../core/notifications/notifications.ts";
import { EventsPersistor } from "../../core/persistence/EventsPersistor.ts";
import { Session } from "../../core/runtime/session.ts";
import { call } from "../saga/effects.ts";
import { every } from "../saga/sagaGroup.ts";
import type { EventsApi } from "./EventsApi.ts";

/** How a single event comes. */
export function eventPage(api: EventsApi) {
  /** What the page waits for: an older answer would show, and save, another event. */
  let newest: unknown;

  return {
    getEventNetwork: every(eventActions.getEventNetwork, function* ({ payload }) {
      const { options, ...query } = payload;
      if (!options?.save) {
        // A load with the save option leaves this alone, so it can't displace the one the page
        // waits for.
        newest = payload;
      }
      // Compared by identity, not content. If A is asked for, then B, and A answers last, newest
      // is B's payload and A's answer or error puts no action.
      const isWanted = () => options?.save || newest === payload;
      try {
        const event = yield* call(() => api.getEvent(query));
        if (isWanted()) {
          yield put(eventActions.getEventSuccess(event, options));
        }
      } catch (error) {
        if (isWanted()) {
          yield put(eventActions.getEventFailure(error));
        }
        // Thrown on even when no longer wanted: only the failure action is held back.
        throw error;
      }
    }),

    getEventOffline: every(eventActions.getEventOffline, function* ({ payload }) {
      const { eventId, layerId, instanceStartTs } = payload;
      try {
        const event = yield* call(() =>
          EventsPersistor.rehydrateEventsWithRecentEvent({
            eventId,
            layerId: layerId ?? null,
            instanceStartTs: instanceStartTs ? parse(instanceStartTs) : null,
            ownerId: Session.login ?? null,
          }),
        );
        if (event) {
          yield put(eventActions.getEventSuccess(event));
        } else {
          // Finding nothing doesn't throw here, so the error is built by hand.
          const error = { name: "event-not-found", status: 404 };
          yield put(showErrorNotification({ error }));
          // Else the page would wait for ever.
          yield put(eventActions.getEventFailure(error));
        }
      } catch (error) {
        yield put(eventActions.getEventFailure(error));
        throw error;
      }
    }),

    getRepetitionDescription: every(
      eventActions.getRepetitionDescription,
      function* ({ payload, resolve }) {
        const { description } = yield* call(() => api.getRepetitionDescription(payload));
        resolve(description);
      },
    ),
  };
}
