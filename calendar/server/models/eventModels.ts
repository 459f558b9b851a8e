/*
 * Shapes of the requests that make, change, answer, delete and load events, and of their replies.
 * They are types alone, which models.ts joins into `Models`. Moments travel as local texts and
 * days as dates without a time; both are aliases of `string`, so the compiler doesn't notice when
 * one is given for the other.
 */
import type { EventPayload } from "../../core/eventForm/EventFormValues.ts";
import type { Decision } from "../../core/events/Decision.ts";
import type { EventData, LayerId } from "../../core/events/EventData.ts";
import type { ServerError } from "../../core/notifications/serverErrors.tsx";
import type { RepetitionRule } from "../../core/repetition/convertRepetition.ts";

/** "2026-04-05T10:00:00", in the user's zone. */
export type LocalTime = string;
/** "2026-04-05" */
export type LocalDate = string;

/**
 * The reply of both loads by a range of days; the schedule of rooms in planningModels.ts may carry
 * one as well.
 */
export interface LoadedEvents {
  events: EventData[];
  lastUpdateTs: number;
}

/** An event as it is sent: people and rooms by address, times as texts. A moved one has few fields. */
export interface SentEvent
  extends Partial<Omit<EventPayload, "id" | "start" | "end" | "instanceStartTs">> {
  /**
   * Left out of the payload above and declared anew, since an interface can't change an inherited
   * field to a type that doesn't fit. `Partial` doesn't reach these two, so they are required.
   */
  start: LocalTime;
  end: LocalTime;
}

/** Refuses an event whose room is taken, perhaps by a later occurrence. */
export interface BusyOverlap extends ServerError {
  name: "busy-overlap";
  instanceStart: LocalTime;
  resourceEmail: string;
}

/**
 * With both fields optional, `{ id: 5, sequence: null }` is already a complete "delete-event" to
 * the type.
 */
export interface SeriesScope {
  instanceStartTs?: LocalTime | undefined;
  applyToFuture?: boolean | undefined;
}

export interface EventModels {
  "create-event": {
    params: SentEvent;
    data: { externalIds: string[]; showEventId: number };
  };
  "update-event": {
    /**
     * `SentEvent` omits `id` and `instanceStartTs`; the first comes back here, the second through
     * `SeriesScope`.
     */
    params: SentEvent &
      SeriesScope & { id: number; mailToAll?: boolean; extraQuery?: { layerId?: LayerId | null } };
    data: { externalIds: string[] };
  };
  "handle-reply": {
    params: {
      eventId: number;
      instanceStartTs?: LocalTime | undefined;
      /**
       * Not the `applyToFuture` of `SeriesScope`: a scope made for an update doesn't fit here
       * unchanged.
       */
      applyToAll?: boolean | undefined;
      decision: Decision;
      reason?: string | undefined;
    };
    /**
     * `unknown` promises no shape, so TypeScript lets nobody read a field of it without a check.
     */
    data: unknown;
  };
  "delete-event": { params: SeriesScope & { id: number; sequence: number | null }; data: unknown };
  "do-detach-event": { params: { id: number; layerId: LayerId | null }; data: unknown };
  "do-confirm-event-repetition": { params: { id: number }; data: unknown };
  "get-events": {
    params: {
      from: LocalDate;
      to: LocalDate;
      layerId?: LayerId | readonly LayerId[] | undefined;
      externalId?: string | readonly string[] | undefined;
      /** Opens the layers of others, where a link gives it. */
      layerToken?: string | undefined;
      limitAttendees?: boolean;
    };
    data: LoadedEvents;
  };
  "get-events-by-login": {
    /**
     * The person is named by login or address. The reply has the shape of that of "get-events", so
     * the same code can read both.
     */
    params: {
      login?: string | undefined;
      email?: string | undefined;
      from: LocalDate;
      to: LocalDate;
      /** Tells only when the person is busy. */
      opaqueOnly?: boolean;
      limitAttendees?: boolean;
    };
    data: LoadedEvents;
  };
  "get-modified-events": {
    params: { since: number; from: LocalDate; to: LocalDate };
    /** An empty list for what was deleted. */
    data: {
      eventsByExternalId: Record<string, EventData[]>;
      eventsByLayerId: Record<string, EventData[]>;
      lastUpdateTs: number;
    };
  };
  "get-event": {
    params: {
      eventId: number;
      layerId?: LayerId | undefined;
      instanceStartTs?: LocalTime | undefined;
      recurrenceAsOccurrence?: boolean | undefined;
    };
    data: EventData;
  };
  "get-repetition-description": {
    params: { start: LocalTime; repetition: RepetitionRule };
    data: { description: string };
  };
  "get-event-resources-booking": {
    params: { eventId: number };
    data: { status: string; officeIds: number[] };
  };
  "update-event-resources-booking": {
    /**
     * `organizer` has to be written out even where there is none: `| undefined` without a question
     * mark doesn't let the key be missing.
     */
    params: { eventId: number; officeIds: readonly number[]; organizer: string | undefined };
    data: unknown;
  };
}
