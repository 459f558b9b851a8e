import { isEqual, pick } from "es-toolkit";
import { fork, put } from "redux-saga/effects";
import { sendCreateEventError, sendCreateEventSuccess } from "../../core/bridge/messages.ts";
import { parse } from "../../core/dates/dates.ts";
import type { EventPayload } from "../../core/eventForm/EventFormValues.ts";
import { eventActions } from "../../core/events/actions.ts";
import type { EventData, LayerId } from "../../core/events/EventData.ts";
import { EventRecord, withTimes } from "../../core/events/EventRecord.ts";
import { getCopies } from "../../core/events/heldEvents.ts";
import { loggingActions } from "../../core/journal/actions.ts";
import { layersActions } from "../../core/layers/actions.ts";
import { getLayer } from "../../core/layers/selectors.ts";
import { showErrorNotification } from "../../core/notifications/notifications.ts";
import { Environment } from "../../core/runtime/environment.ts";
import type { CalendarState } from "../../core/store/state.ts";
import type { ModelData } from "../models/models.ts";
import { Creations } from "../saga/Creations.ts";
import { call, type Saga, select } from "../saga/effects.ts";
import { every } from "../saga/sagaGroup.ts";
import { ShownFailure } from "../saga/showFailure.ts";
import { Turns } from "../saga/Turns.ts";
import { attempt } from "./attempt.ts";
import { bookRooms } from "./bookRooms.ts";
import { type EventsApi, MOVED_FIELDS } from "./EventsApi.ts";
import type { Exchange } from "./Exchange.ts";
import { type EventsBefore, type EventTries, findMade } from "./findMade.ts";
import { findSavedId } from "./findSavedId.ts";
import { getTypedSince } from "./getTypedSince.ts";
import { forgetEvents, putGone } from "./storedDays.ts";

type Change = ReturnType<typeof eventActions.updateEvent>;
type UpdateReply = ModelData<"update-event">;

const isModified = (error: unknown) => Object(error).name === "event-modified";
const isGone = (error: unknown) => Object(error).name === "event-not-found";

const getEventsBefore = ({ events }: CalendarState): EventsBefore => ({
  lastUpdateTs: events.lastUpdateTs,
  externalIds: [...events.byExternalId.keys()],
});
const getHeldCopies = (event: EventRecord) => select(({ events }) => getCopies(events, event));

/**
 * How events are saved. Only the write itself can fail: once the server has answered it the change
 * is saved, whatever becomes of the steps that show it.
 */
export function changes(api: EventsApi, exchange: Exchange) {
  const turns = new Turns();
  const creations = new Creations<EventPayload, EventsBefore, UpdateReply>("newEvents");

  /** The new event that one of the tries has made, with what was typed since. */
  function* takeMade(
    tries: EventTries,
    values: EventPayload,
    change?: Change,
  ): Saga<EventData | undefined> {
    const made = yield* findMade(api, tries, change?.oldEvent.externalId);
    if (made && !tries.sent.every((sent) => isEqual(sent, values))) {
      const oldEvent = new EventRecord(made);
      const newEvent = getTypedSince(tries, values, made);
      const { mailToAll } = change ?? {};
      try {
        yield* exchange.write(() =>
          api.update({ oldEvent, newEvent, mailToAll, applyToFuture: true }),
        );
      } catch (error) {
        // It was found a moment ago: the client has asked twice, since the first answer was lost.
        if (!isModified(error)) {
          throw error;
        }
      }
      yield* showUpdate(oldEvent, [String(made.externalId)], true);
    }
    return made;
  }

  const create = ({ values, creationId }: ReturnType<typeof eventActions.createEvent>) =>
    creations.make({
      values,
      origin: creationId,
      getBefore: getEventsBefore,
      send: () => exchange.write(() => api.create(values)),
      *find(tries) {
        const event = yield* takeMade(tries, values);
        return event && { externalIds: [String(event.externalId)], showEventId: Number(event.id) };
      },
    });

  /** What became of the series in the shown days; nothing when the server doesn't say. */
  function* readBack(externalId: string | readonly string[]): Saga<EventData[] | undefined> {
    const reply = yield* attempt("readBack", () =>
      exchange.readShown(({ start: from, end: to }) =>
        call(() => api.getEvents({ externalId, from, to })),
      ),
    );
    if (!reply) {
      yield put(eventActions.getModifiedEvents());
    }
    return reply?.events;
  }

  function* showUpdate(
    oldEvent: EventRecord,
    externalIds: readonly string[],
    applyToFuture?: boolean,
  ): Saga {
    const events = yield* readBack(externalIds);
    const held = yield* getHeldCopies(oldEvent);
    const newEvents = events ?? held.map((copy) => copy.set("isInProgress", false));
    yield put(eventActions.updateEventSuccess({ oldEvent, newEvents, applyToFuture }));
  }

  /** After a lost answer the client asks again, and is told that the event has changed: by itself. */
  function* isMovedAlready({ externalId, start, end }: EventRecord, error: unknown): Saga<boolean> {
    if (!isModified(error) || externalId === null) {
      return false;
    }
    const events = yield* readBack(externalId);
    return Boolean(
      events?.some((event) => parse(event.start) === start && parse(event.end) === end),
    );
  }

  const sendUpdate = (change: Change) => exchange.write(() => api.update(change));

  /**
   * The rest of a series is another event once it is changed. When that answer was lost the client, or
   * its user, asks again, and is told that the series has changed: by itself.
   */
  const updateRest = (change: Change) =>
    creations.make<UpdateReply>({
      values: change.newEvent,
      origin: change.oldEvent.uuid,
      getBefore: getEventsBefore,
      send: () => sendUpdate(change),
      // After a silence the form stays open for what was typed meanwhile: the next press looks.
      // A changed day, from which a series can be edited, is gone after the first try.
      mayBeMade: (error) =>
        isModified(error) || (isGone(error) && change.newEvent.id !== change.oldEvent.id),
      *find(tries) {
        const rest = yield* takeMade(tries, change.newEvent, change);
        return rest && { externalIds: [change.oldEvent.externalId, rest.externalId].map(String) };
      },
    });

  function* bookSavedDays(change: Change, externalIds: readonly string[]): Saga {
    const { newEvent, officesToStartBooking } = change;
    if (officesToStartBooking && Environment.isCorp) {
      const id = yield* findSavedId(api, change, externalIds);
      if (id !== undefined) {
        yield* bookRooms(api, id, officesToStartBooking, newEvent);
      }
    }
  }

  /** What is gone already needs no second deletion: perhaps only the first one's answer was lost. */
  function* remove(send: () => Promise<unknown>): Saga {
    try {
      yield* exchange.write(send);
    } catch (error) {
      if (!isGone(error)) {
        yield put(showErrorNotification({ error }));
        throw new ShownFailure(error);
      }
    }
  }

  /**
   * Each change of a series makes a new revision of it, and the server refuses what names an older
   * one: so the next change waits, and names what the one before it has read back.
   */
  function* inTurn(event: EventRecord, change: (event: EventRecord) => Saga): Saga {
    yield* turns.take(event.externalId ?? event.uuid, function* (hasWaited) {
      yield* change(hasWaited ? yield* select(renew, event) : event);
    });
  }

  return {
    createEvent: every(eventActions.createEvent, function* (creation) {
      const { values, resolveForm, officesToStartBooking } = creation;
      const { externalIds, showEventId } = yield* tellHost(create(creation));
      yield put(eventActions.createEventSuccess((yield* readBack(externalIds)) ?? []));
      sendCreateEventSuccess(showEventId, Boolean(values.repetition));
      resolveForm?.(values, showEventId);
      yield* showLayer(values.layerId);
      yield* bookRooms(api, showEventId, officesToStartBooking, values);
      if (!values.layerId) {
        // The server has picked one, or made it.
        yield put(layersActions.getLayers());
      }
    }),

    updateEvent: every(eventActions.updateEvent, function* (change) {
      const { oldEvent, newEvent, resolveForm } = change;
      const { externalIds } = yield* (change.applyToFuture ? updateRest : sendUpdate)(change);
      // Beside the rest: the page may be closed as soon as the form has gone.
      yield fork(bookSavedDays, change, externalIds);
      yield* showUpdate(oldEvent, externalIds, change.applyToFuture);
      if (newEvent.start !== oldEvent.start) {
        yield fork(forgetEvents, [oldEvent], false);
      }
      resolveForm?.(newEvent);
      yield* showLayer(newEvent.layerId);
    }),

    dropEvent: every(eventActions.dropEvent, function* ({ oldEvent, newEvent }) {
      const moved = new EventRecord({
        ...oldEvent.toObject(),
        ...(newEvent instanceof EventRecord ? newEvent.toObject() : newEvent),
        isInProgress: true,
      });
      yield put(eventActions.replaceEvent({ oldEvent, newEvent: moved }));
      yield* inTurn(moved, function* (event) {
        const place = { ...pick(event.toObject(), MOVED_FIELDS), eventData: oldEvent.data };
        let externalIds = [oldEvent.externalId ?? ""];
        try {
          ({ externalIds } = yield* exchange.write(() =>
            api.update({ oldEvent, newEvent: place, applyToFuture: false }),
          ));
        } catch (error) {
          if (!(yield* isMovedAlready(moved, error))) {
            yield put(showErrorNotification({ error }));
            yield* undoMove(oldEvent);
            throw new ShownFailure(error);
          }
        }
        yield* showUpdate(oldEvent, externalIds, false);
      });
    }),

    deleteEvent: every(eventActions.deleteEvent, function* (deletion) {
      const { applyToFuture = false, resolveForm } = deletion;
      yield* inTurn(deletion.event, function* (event) {
        const { externalId, instanceStartTs } = event;
        yield* remove(() => api.delete({ event, applyToFuture }));
        const isWhole = applyToFuture || !event.isOneOfMany;
        let newEvents: readonly (EventData | EventRecord)[] = [];
        if (externalId !== null && !isWhole) {
          const events = yield* readBack(externalId);
          const held = yield* getHeldCopies(event);
          newEvents = events ?? held.filter((copy) => copy.instanceStartTs !== instanceStartTs);
        }
        yield* putGone(event, eventActions.deleteEventSuccess({ event, newEvents }), isWhole);
        yield put(
          loggingActions.deleteEvent({
            eventId: Number(event.id),
            instanceStartTs: applyToFuture ? null : instanceStartTs,
          }),
        );
      });
      resolveForm?.();
    }),

    detachEvent: every(eventActions.detachEvent, function* ({ event, resolveForm }) {
      yield* remove(() => api.detach(event));
      // It stays in the calendars of others that are shown beside one's own.
      const held = yield* getHeldCopies(event);
      const newEvents = held.filter(({ layerId }) => layerId !== event.layerId);
      yield* putGone(event, eventActions.deleteEventSuccess({ event, newEvents }), true);
      resolveForm?.();
    }),
  };
}

/** The native application waits for its new event. */
function* tellHost<Reply>(creation: Saga<Reply>): Saga<Reply> {
  try {
    return yield* creation;
  } catch (error) {
    sendCreateEventError();
    throw error;
  }
}

function* undoMove({ uuid, start, end, isAllDay }: EventRecord): Saga {
  const held = yield* select(({ events }) => events.byUuid.get(uuid));
  // Unless the server has told of the event meanwhile.
  if (held?.isInProgress) {
    const newEvent = withTimes(held, { start, end, isAllDay }).set("isInProgress", false);
    yield put(eventActions.replaceEvent({ oldEvent: held, newEvent }));
  }
}

/** Names the revision that is held now. An occurrence that was changed has got an id of its own. */
function renew({ events }: CalendarState, event: EventRecord): EventRecord {
  const copies = getCopies(events, event);
  const { id, sequence } =
    copies.find(({ instanceStartTs }) => instanceStartTs === event.instanceStartTs) ??
    // Perhaps the user has turned the page: then other days of the series are held.
    copies.find((copy) => copy.id === event.id) ??
    event;
  return event.set("id", id).set("sequence", sequence);
}

/** What was saved must be seen. */
function* showLayer(id: LayerId | null | undefined): Saga {
  const layer = yield* select(getLayer, id);
  if (layer && !layer.isToggledOn && layer.id !== null) {
    yield put(layersActions.toggleLayer(layer.id, true));
  }
}
