/*
 * Keeps small facts about single events at work: whether one is being loaded and how that failed,
 * whether lists of attendees are awaited, which event is active, and which answers are under way.
 * Handlers return just the fields that change; the rest of the state stays.
 */
import { omit } from "es-toolkit";
import type { ActionOf } from "../store/actions.ts";
import { createMergeReducer } from "../store/createReducer.ts";
import { eventActions } from "./actions.ts";
import type { EventPageState } from "./state.ts";

/** What goes on with single events: the one of the event page, the active one, answers on their way. */
export const eventReducer = createMergeReducer<EventPageState, ActionOf<typeof eventActions>>(
  {
    request: false,
    error: false,
    isLoadingAttendees: false,
    isLoadingOptionalAttendees: false,
    active: null,
    isUpdatingDecision: {},
  },
  {
    [eventActions.getEvent.type]: () => ({ request: true, error: false }),
    // The error needs no clearing here: getEvent has reset it when the request began.
    [eventActions.getEventSuccess.type]: () => ({ request: false }),
    [eventActions.getEventFailure.type]: (_, { error }) => ({ request: false, error }),
    [eventActions.setActiveEvent.type]: (_, { event }) => ({ active: event.uuid }),
    [eventActions.unsetActiveEvent.type]: () => ({ active: null }),
    [eventActions.getAttendeesStart.type]: () => ({ isLoadingAttendees: true }),
    [eventActions.getAttendeesDone.type]: () => ({ isLoadingAttendees: false }),
    [eventActions.getOptionalAttendeesStart.type]: () => ({ isLoadingOptionalAttendees: true }),
    [eventActions.getOptionalAttendeesDone.type]: () => ({ isLoadingOptionalAttendees: false }),
    // Keyed by uuid, so that answers to several events can be under way at once.
    [eventActions.makeUpdateDecision.type]: ({ isUpdatingDecision }, { event }) => ({
      isUpdatingDecision: { ...isUpdatingDecision, [event.uuid]: true },
    }),
    // Takes the key out instead of setting it to false, so finished answers don't pile up.
    [eventActions.updateDecisionDone.type]: ({ isUpdatingDecision }, { event }) => ({
      isUpdatingDecision: omit(isUpdatingDecision, [event.uuid]),
    }),
  },
);
