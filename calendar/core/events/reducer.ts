/*
 * Holds the loaded events by uuid, by external id and by owner, type and time. A handler finds the
 * records that an action makes outdated and passes them, with their successors, to replaceEvents
 * for server data or to replaceRecords for finished records, so that the three maps change
 * together. After a range is loaded or a series is replaced, keepMoved puts moves that are still
 * in progress back over what the server told.
 */
import { Map as ImmutableMap } from "immutable";
import { now } from "../dates/dates.ts";
import { layersActions } from "../layers/actions.ts";
import { rehydrated } from "../persistence/rehydrated.ts";
import { settingsActions } from "../settings/actions.ts";
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { eventActions } from "./actions.ts";
import { decide } from "./decide.ts";
import type { EventData } from "./EventData.ts";
import { EventRecord, withTimes } from "./EventRecord.ts";
import { getCopies, getLayerEvents, getOwnerEvents } from "./heldEvents.ts";
import { replaceEvents, replaceRecords } from "./replaceEvents.ts";
import { restoreDays } from "./restoreDays.ts";
import type { EventsState } from "./state.ts";

type Actions =
  | ActionOf<typeof eventActions>
  | ActionOf<typeof layersActions>
  | ActionOf<typeof settingsActions>
  | ReturnType<typeof rehydrated>;

/**
 * Leaves lastUpdateTs out, so that spreading this over a state empties the maps and keeps the
 * time.
 */
const EMPTY: Omit<EventsState, "lastUpdateTs"> = {
  byUuid: ImmutableMap(),
  byExternalId: ImmutableMap(),
  byTime: ImmutableMap(),
};

const toData = (event: EventData | EventRecord): EventData =>
  event instanceof EventRecord ? event.toObject() : event;

/** The server tells the old times of an event until its move is saved. */
function keepMoved(loaded: EventsState, events: readonly EventRecord[]): EventsState {
  // A record that loading left alone is the same object and needs nothing. One that is missing
  // from the loaded state differs too, and is brought back.
  const moved = events.filter(
    (event) => event.isInProgress && loaded.byUuid.get(event.uuid) !== event,
  );
  // The loaded record is removed along with its place at the old time; otherwise the event would
  // show on both days.
  return replaceRecords(
    loaded,
    moved.flatMap(({ uuid }) => loaded.byUuid.get(uuid) ?? []),
    moved,
  );
}

/**
 * What has become of an event and its series. Others of it may have been moved meanwhile: these moves
 * are sent next, and must name the revision that this change has made.
 */
function replaceCopies(
  state: EventsState,
  changed: EventRecord,
  newEvents: readonly (EventData | EventRecord)[],
): EventsState {
  // Read before the replacement, which may remove the group or change its members.
  const copies = getCopies(state, changed);
  const next = replaceEvents(state, copies, newEvents);
  // Copies that are no longer held under their uuid are dropped here, so a deleted occurrence
  // doesn't return. A copy dragged at sequence 3 takes on 4 if the new record says 4, and keeps
  // its dragged times.
  const others = copies.flatMap((copy) => {
    const told = copy.uuid === changed.uuid ? undefined : next.byUuid.get(copy.uuid);
    return told ? copy.set("sequence", told.sequence) : [];
  });
  return keepMoved(next, others);
}

/** Made with the store: the present moment is known only once the dates are set. */
export const eventsReducer = () =>
  createReducer<EventsState, Actions>(
    { ...EMPTY, lastUpdateTs: now() },
    {
      [eventActions.getEventSuccess.type]: (state, { event, options }) => {
        // Without the save option the event is meant for editing, and eventDraftReducer takes it
        // up instead.
        if (!options?.save) {
          return state;
        }
        const { oldEvent } = options;
        // Owner and layer are part of the uuid. They are kept from the old event so that the new
        // record takes its place under the same owner and layer.
        return oldEvent
          ? replaceEvents(
              state,
              [oldEvent],
              [{ ...toData(event), ownerId: oldEvent.ownerId, layerId: oldEvent.layerId }],
            )
          : replaceEvents(state, [], [event]);
      },
      [eventActions.getEventsSuccess.type]: (
        state,
        { events, lastUpdateTs, from, to, ownerId },
      ) => {
        const held = getOwnerEvents(state, ownerId, { from, to });
        const loaded = replaceEvents(state, held, events, ownerId);
        // An unchanged state still holds its moves, so the search is skipped. Otherwise all old
        // records are looked through, not just those of the range, since an event may have been
        // dragged out of the loaded days.
        const next = loaded === state ? state : keepMoved(loaded, [...state.byUuid.values()]);
        return { ...next, lastUpdateTs };
      },
      /** What it held of the layer may be moved or gone. */
      [eventActions.getEventsForLayerSuccess.type]: (state, { events, layerId, from, to }) =>
        replaceEvents(
          state,
          getOwnerEvents(state, undefined, { from, to }).filter(
            (event) => String(event.layerId) === String(layerId),
          ),
          events,
        ),
      [eventActions.getModifiedEventsSuccess.type]: (
        state,
        { eventsByExternalId, eventsByLayerId, lastUpdateTs },
      ) => {
        // Each step works on the result of the one before, and layers follow external ids, so a
        // later lookup sees what earlier lists have added. An external id that isn't held yet has
        // nothing to remove.
        const byId = Object.entries(eventsByExternalId).reduce(
          (edited, [externalId, events]) =>
            replaceEvents(edited, edited.byExternalId.get(externalId)?.values() ?? [], events),
          state,
        );
        const byLayer = Object.entries(eventsByLayerId).reduce(
          (edited, [layerId, events]) =>
            replaceEvents(edited, getLayerEvents(edited, layerId), events),
          byId,
        );
        return { ...byLayer, lastUpdateTs };
      },
      [eventActions.createEventSuccess.type]: (state, { events }) =>
        replaceEvents(state, [], events),
      [eventActions.updateEventSuccess.type]: (state, { oldEvent, newEvents }) =>
        replaceCopies(state, oldEvent, newEvents),
      [eventActions.deleteEventSuccess.type]: (state, { event, newEvents }) =>
        replaceCopies(state, event, newEvents),
      // Serves both the move and its undoing. Plain data that name no owner get that of the old
      // event.
      [eventActions.replaceEvent.type]: (state, { oldEvent, newEvent }) =>
        replaceEvents(state, [oldEvent], [newEvent], oldEvent.ownerId),
      /** On the record that is held: the given one may be from before the user's answer. */
      [eventActions.updateEventHovered.type]: (state, { event: { uuid }, hovered }) => {
        // The event may be gone by now; then the state stays the same object. Nothing is removed
        // first, because the flag affects neither the uuid nor a place in the indexes.
        const held = state.byUuid.get(uuid);
        return held ? replaceRecords(state, [], [held.set("hovered", hovered)]) : state;
      },
      [eventActions.updateEventActivated.type]: (state, { event: { uuid }, activated }) => {
        const held = state.byUuid.get(uuid);
        return held ? replaceRecords(state, [], [held.set("activated", activated)]) : state;
      },
      [eventActions.makeUpdateDecisionSuccess.type]: (state, { event, ...answer }) => {
        const copies = getCopies(state, event);
        // Copies that decide leaves out are removed, as they are in the first list and not in the
        // second.
        return replaceRecords(state, copies, decide(event, copies, answer));
      },
      [eventActions.confirmRepetitionSuccess.type]: (state, { event }) => {
        const copies = getCopies(state, event);
        return replaceRecords(
          state,
          copies,
          copies.map((copy) => copy.set("repetitionNeedsConfirmation", false)),
        );
      },
      /** Weeks begin on another day, so every event lies elsewhere in the index. */
      [settingsActions.updateSettingsSuccess.type]: (state, { newSettings, oldSettings }) =>
        (newSettings.weekStartDay ?? oldSettings.weekStartDay) === oldSettings.weekStartDay
          ? state
          : replaceRecords(
              { ...state, ...EMPTY },
              [],
              [...state.byUuid.values()].map((event) => withTimes(event, {})),
            ),
      [layersActions.deleteLayerSuccess.type]: (state, { id, recipientLayerId }) => {
        const events = getLayerEvents(state, id);
        const moved = events.map((event) => event.set("layerId", recipientLayerId ?? null));
        // The old records are removed in either case, as their uuids name the deleted layer.
        return replaceRecords(state, events, recipientLayerId ? moved : []);
      },
      [rehydrated.type]: (state, { payload }) => restoreDays(state, payload),
    },
  );
