/*
 * Declares the action creators for loading, changing and answering events, and for the draft and
 * the drag preview. A creator only shapes its input into a payload; the work is done by whoever
 * handles the action. Loads that can run with or without a network build both variants at once and
 * pass them to `offline` beside their own payload, so the variants are declared before the
 * creators that call them. Outcomes are sent as separate actions, and requests from forms also
 * carry callbacks.
 */
import { parse } from "../dates/dates.ts";
import type { EventPayload } from "../eventForm/EventFormValues.ts";
import type { RepetitionRule } from "../repetition/convertRepetition.ts";
import { Session } from "../runtime/session.ts";
import {
  actions,
  emptyPayload,
  formActions,
  none,
  offline,
  payload,
  question,
  type Resolvers,
} from "../store/actions.ts";
import { formatLocalDateTime } from "../time/format.ts";
import type { Decision } from "./Decision.ts";
import type { EventData, EventId, LayerId } from "./EventData.ts";
import type { EventRecord, EventRecordFields } from "./EventRecord.ts";

/** The first moments of the first and of the last day. */
export interface EventsRange {
  from: number | string;
  to: number | string;
}

/** How a form hears of its submission. */
export interface FormCallbacks<Result extends unknown[] = []> {
  /**
   * The tuple lists what the form gets back: nothing by default, the values and perhaps an id
   * after a creation, the new event after an update.
   */
  resolveForm?: ((...result: Result) => void) | undefined;
  rejectForm?: ((error?: unknown) => void) | undefined;
}

export interface EventQuery {
  eventId: EventId | string;
  layerId?: LayerId | null | undefined;
  /** Local text with seconds. */
  instanceStartTs?: string | undefined;
  recurrenceAsOccurrence?: boolean | undefined;
}

export interface GetEventOptions {
  /** Puts the event among those of the grids, too. */
  save?: boolean;
  /** What it replaces there; its owner and layer stay. */
  oldEvent?: EventRecord;
}

type Events = readonly (EventData | EventRecord)[];

interface Move {
  /** The very record that the store holds. */
  oldEvent: EventRecord;
  /**
   * May be plain data, unlike `oldEvent`, so getters of the record such as `uuid` can't be counted
   * on.
   */
  newEvent: EventData | EventRecord;
}

/**
 * Kept in a constant of their own because `getEvents` calls them by name.
 */
const eventsVariants = actions("Events", {
  getEventsNetwork: payload<EventsRange>(),
  getEventsOffline: payload<EventsRange>(),
});

const eventPageVariants = actions("EventPage", {
  getEventNetwork: payload<EventQuery & { options?: GetEventOptions | undefined }>(),
  getEventOffline: payload<EventQuery>(),
});

const eventPageActions = actions("EventPage", {
  getEvent: (
    {
      instanceStartTs,
      ...query
    }: Omit<EventQuery, "instanceStartTs"> & {
      instanceStartTs?: number | string | null | undefined;
    },
    options?: GetEventOptions,
  ) => {
    // Null, 0 and empty text all count as no start and become undefined. Any other start is parsed
    // and written as local text, so both variants ask for the same occurrence in the same form.
    const occurrence = {
      ...query,
      instanceStartTs: instanceStartTs ? formatLocalDateTime(parse(instanceStartTs)) : undefined,
    };
    // The `options` travel with the network variant alone; the payload and the offline variant
    // hold just the query.
    return {
      payload: occurrence,
      ...offline(
        eventPageVariants.getEventNetwork({ ...occurrence, options }),
        eventPageVariants.getEventOffline(occurrence),
      ),
    };
  },
  getEventSuccess: (event: EventData | EventRecord, options?: GetEventOptions) => ({
    event,
    options,
  }),
  getEventFailure: (error: unknown) => ({ error }),
});

const decisionActions = formActions("Events", {
  updateDecision: (answer: {
    event: EventRecord;
    decision: Decision;
    reason?: string | undefined;
    applyToAll?: boolean | undefined;
    resolve?: (() => void) | undefined;
  }) => answer,
  // Leaves out the reason and the callback but adds `myEmail`: attendees are keyed by address, so
  // the user's own entry can be found with it.
  updateDecisionSuccess: (answer: {
    event: EventRecord;
    decision: Decision;
    myEmail: string;
    applyToAll?: boolean | undefined;
  }) => answer,
});

export const eventActions = {
  ...eventsVariants,
  ...eventPageVariants,
  ...eventPageActions,
  /** The form's name comes first: that form shows the new answer. */
  makeUpdateDecision: decisionActions.updateDecision,
  makeUpdateDecisionSuccess: decisionActions.updateDecisionSuccess,
  ...actions("Events", {
    // Picks out the two days, so that other fields of a wider object don't reach the payloads.
    getEvents: ({ from, to }: EventsRange) => ({
      payload: { from, to },
      ...offline(
        eventsVariants.getEventsNetwork({ from, to }),
        eventsVariants.getEventsOffline({ from, to }),
      ),
    }),
    getEventsDone: payload<EventsRange & { error?: unknown }>(),
    // A reply that names no owner is put down to the logged-in user. The default is read at each
    // call, so it follows the session's login of that moment.
    getEventsSuccess: ({
      ownerId = Session.login,
      ...reply
    }: EventsRange & { events: Events; lastUpdateTs: number; ownerId?: string | undefined }) => ({
      ...reply,
      ownerId,
    }),
    // Names no days; the reply has to bring them.
    getEventsForLayer: (layerId: LayerId) => ({ layerId }),
    /** The layer and the days tell what the events replace. */
    getEventsForLayerSuccess: (reply: EventsRange & { events: Events; layerId: LayerId }) => reply,
    // `opaqueOnly` is false unless given, so handlers needn't tell a missing flag from one that is
    // off.
    getEventsByLogin: ({
      opaqueOnly = false,
      ...query
    }: EventsRange & { login: string; email?: string | undefined; opaqueOnly?: boolean }) => ({
      ...query,
      opaqueOnly,
    }),
    getModifiedEvents: none,
    // The same kind of list comes under two keys. One external id can hold several events, as
    // occurrences and copies share it.
    getModifiedEventsSuccess: (reply: {
      eventsByExternalId: Readonly<Record<string, Events>>;
      eventsByLayerId: Readonly<Record<string, Events>>;
      lastUpdateTs: number;
    }) => reply,
    updateOfflineData: emptyPayload,
    updateOfflineDataSuccess: emptyPayload,
    updateOfflineDataFailure: emptyPayload,

    getAttendeesStart: emptyPayload,
    getAttendeesDone: emptyPayload,
    getOptionalAttendeesStart: emptyPayload,
    getOptionalAttendeesDone: emptyPayload,
    /** The event as it is now, with everybody who is invited; the page keeps what it shows. */
    getWholeEvent: question<EventQuery, EventData>(),
    getRepetitionDescription: question<{ repetition: RepetitionRule; start: string }, string>(),
    setActiveEvent: (event: EventRecord) => ({ event }),
    unsetActiveEvent: none,
    handleEventInvitation: none,

    // On success the form may also be given the id of an event to show; handlers must allow for
    // its absence.
    createEvent: (
      creation: FormCallbacks<[values: EventPayload, showEventId?: number]> & {
        values: EventPayload;
        creationId?: string | undefined;
        officesToStartBooking?: readonly number[] | undefined;
      },
    ) => creation,
    createEventSuccess: (events: Events) => ({ events }),
    updateEvent: (
      change: FormCallbacks<[newEvent: EventPayload]> & {
        oldEvent: EventRecord;
        newEvent: EventPayload;
        mailToAll?: boolean | undefined;
        /** Changes this occurrence and all after it. */
        applyToFuture?: boolean | undefined;
        officesToStartBooking?: readonly number[] | undefined;
      },
    ) => change,
    // Takes a list, so handlers can't assume that exactly one event follows from the change.
    updateEventSuccess: (change: {
      oldEvent: EventRecord;
      newEvents: Events;
      applyToFuture?: boolean | undefined;
    }) => change,
    // Carries the same payload as `replaceEvent` but is an action of its own, so handlers can
    // treat the two differently.
    dropEvent: (move: Move) => move,
    replaceEvent: (move: Move) => move,
    deleteEvent: (
      deletion: FormCallbacks & { event: EventRecord; applyToFuture?: boolean | undefined },
    ) => deletion,
    // Without replacements `newEvents` becomes an empty list, which handlers can walk without a
    // check.
    deleteEventSuccess: ({
      event,
      newEvents = [],
    }: {
      event: EventRecord;
      newEvents?: Events | undefined;
    }) => ({ event, newEvents }),
    detachEvent: (detachment: FormCallbacks & { event: EventRecord }) => detachment,
    confirmRepetition: (confirmation: Resolvers & { event: EventRecord }) => confirmation,
    // Passes on the event alone, so a caller may hand over the whole confirmation without its
    // callbacks getting into the payload.
    confirmRepetitionSuccess: ({ event }: { event: EventRecord }) => ({ event }),
    updateDecisionDone: ({ event }: { event: EventRecord }) => ({ event }),

    // The event alone switches hovering on; to end it, `hovered: false` must be passed, as
    // undefined also counts as true.
    updateEventHovered: ({
      event,
      hovered = true,
    }: {
      event: EventRecord;
      hovered?: boolean | undefined;
    }) => ({ event, hovered }),
    // Follows the same rule: only an explicit false deactivates.
    updateEventActivated: ({
      event,
      activated = true,
    }: {
      event: EventRecord;
      activated?: boolean | undefined;
    }) => ({ event, activated }),
  }),
};

/** The editing copy of one event. */
export const draftActions = actions("EventDraft", {
  createDraft: (data: EventData | EventRecord) => ({ data }),
  /** One field alone: whoever moves the draft sends all that follows from it. */
  updateDraft: (
    field: keyof EventRecordFields,
    value: EventRecordFields[keyof EventRecordFields],
  ) => ({ field, value }),
  resetDraft: none,
});

/** What is shown in a grid while an event is dragged. */
export const dndPreviewActions = actions("EventDnDPreview", {
  // Holds event data, not a record, with the dragged event beside it when the caller gives one.
  updatePreview: (data: EventData & { originalEvent?: EventRecord | undefined }) => ({ data }),
  resetPreview: none,
});
