/*
 * Turns the calendar's own records and queries into named requests to the server, and hands back
 * whatever the client's ask returns. Nothing is kept between calls. Two helpers do the shared
 * work: one rewrites the ends of a queried range, the other the start and end of an event. Ids are
 * made numbers on the way where they come from a record or an event query, and fields that don't
 * apply are passed as undefined.
 */
import { parse, toDateText } from "../../core/dates/dates.ts";
import type { EventPayload } from "../../core/eventForm/EventFormValues.ts";
import type { EventQuery, EventsRange } from "../../core/events/actions.ts";
import type { Decision } from "../../core/events/Decision.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { formatLocalDateTime } from "../../core/time/format.ts";
import type { ModelClient } from "../models/ModelClient.ts";
import type { ModelParams } from "../models/models.ts";

type RangeQuery<Name extends "get-events" | "get-events-by-login"> = EventsRange &
  Omit<ModelParams<Name>, "from" | "to">;

/** A form sends all its fields, a moved event its place alone. */
export type EventChange = Pick<EventPayload, "start" | "end"> & Partial<EventPayload>;

/** All that the server is told of an event that was dragged elsewhere. */
export const MOVED_FIELDS = [
  "id",
  "externalId",
  "sequence",
  "layerId",
  "isAllDay",
  "start",
  "end",
] as const;

/**
 * Returns the two ends and nothing else, so that a caller can spread it last over a query and
 * replace just these.
 */
const toDates = ({ from, to }: EventsRange) => ({
  from: toDateText(parse(from)),
  to: toDateText(parse(to)),
});

/** The server's operations on events. What it is told of times are local texts. */
export class EventsApi {
  constructor(private readonly api: ModelClient) {}

  create(values: EventPayload) {
    return this.api.ask("create-event", { ...values, ...toTexts(values) });
  }

  update({
    oldEvent,
    newEvent,
    mailToAll,
    applyToFuture,
  }: {
    oldEvent: EventRecord;
    newEvent: EventChange;
    mailToAll?: boolean | undefined;
    applyToFuture?: boolean | undefined;
  }) {
    const { repetition, instanceStartTs, layerId } = oldEvent;
    // The order of the spreads counts: the texts must come after the change, whose start and end
    // are still timestamps. A change without an id of its own goes to the old event's. An instance
    // and applyToFuture are named only for an event that repeats; for a single one both stay
    // undefined.
    return this.api.ask("update-event", {
      ...newEvent,
      ...toTexts(newEvent),
      id: Number(newEvent.id ?? oldEvent.id),
      instanceStartTs: repetition ? formatLocalDateTime(instanceStartTs) : undefined,
      applyToFuture: repetition ? applyToFuture : undefined,
      // Where the event is now; the change may move it elsewhere.
      extraQuery: { layerId },
      mailToAll,
    });
  }

  updateDecision({
    event,
    decision,
    reason,
    applyToAll,
  }: {
    event: EventRecord;
    decision: Decision;
    reason?: string | undefined;
    applyToAll?: boolean | undefined;
  }) {
    // An answer for all days names no instance. Otherwise the start of the one that was answered
    // goes along, for an event without repetition too, unlike in an update.
    return this.api.ask("handle-reply", {
      eventId: Number(event.id),
      instanceStartTs: applyToAll ? undefined : formatLocalDateTime(event.instanceStartTs),
      decision,
      reason,
      applyToAll,
    });
  }

  delete({
    event: { id, sequence, instanceStartTs },
    applyToFuture,
  }: {
    event: EventRecord;
    applyToFuture?: boolean | undefined;
  }) {
    // Here the instance depends on applyToFuture alone: it is named when one day is deleted and
    // left undefined when the following ones go with it.
    return this.api.ask("delete-event", {
      id: Number(id),
      sequence,
      instanceStartTs: applyToFuture ? undefined : formatLocalDateTime(instanceStartTs),
      applyToFuture,
    });
  }

  detach({ id, layerId }: EventRecord) {
    return this.api.ask("do-detach-event", { id: Number(id), layerId });
  }

  confirmRepetition({ id }: EventRecord) {
    return this.api.ask("do-confirm-event-repetition", { id: Number(id) });
  }

  getEvents({ limitAttendees = true, ...query }: RangeQuery<"get-events">) {
    // The dates stand last, as the query still holds from and to in their first form.
    return this.api.ask("get-events", { ...query, limitAttendees, ...toDates(query) });
  }

  getEventsByLogin({
    opaqueOnly = true,
    limitAttendees = true,
    ...query
  }: RangeQuery<"get-events-by-login">) {
    return this.api.ask("get-events-by-login", {
      ...query,
      opaqueOnly,
      limitAttendees,
      ...toDates(query),
    });
  }

  getModifiedEvents({ since, ...range }: EventsRange & { since: number }) {
    return this.api.ask("get-modified-events", { since, ...toDates(range) });
  }

  getEvent({ eventId, layerId, instanceStartTs, recurrenceAsOccurrence }: EventQuery) {
    // A layer given as null is passed as undefined, the same as one not given.
    return this.api.ask("get-event", {
      eventId: Number(eventId),
      layerId: layerId ?? undefined,
      instanceStartTs,
      recurrenceAsOccurrence,
    });
  }

  getRepetitionDescription(query: ModelParams<"get-repetition-description">) {
    return this.api.ask("get-repetition-description", query, { cache: true });
  }

  getEventResourcesBooking(query: ModelParams<"get-event-resources-booking">) {
    return this.api.ask("get-event-resources-booking", query);
  }

  updateEventResourcesBooking(booking: ModelParams<"update-event-resources-booking">) {
    return this.api.ask("update-event-resources-booking", booking);
  }
}

/**
 * A constant below the class that uses it: this works because only the method bodies refer to it,
 * and they run later than the module's own code.
 */
const toTexts = ({ start, end }: Pick<EventPayload, "start" | "end">) => ({
  start: formatLocalDateTime(start),
  end: formatLocalDateTime(end),
});
