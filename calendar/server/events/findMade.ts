import { MINUTE, parse } from "../../core/dates/dates.ts";
import type { EventPayload } from "../../core/eventForm/EventFormValues.ts";
import type { EventData } from "../../core/events/EventData.ts";
import type { EventsState } from "../../core/events/state.ts";
import { call, type Saga } from "../saga/effects.ts";
import type { EventsApi } from "./EventsApi.ts";

/** Before the first load the time is the phone's own, and its clock may be ahead of the server's. */
const CLOCK_ERROR = 5 * MINUTE;

/** What only one of them names can't tell them apart. */
const agree = (told: unknown, asked: unknown) => !told || !asked || String(told) === String(asked);

/**
 * The new event that the server has made of a form, when its answer was lost: nobody here knows its
 * id. Another one of the same name and time must not be taken for it: the user's own would be missing.
 */
export function* findMade(
  api: EventsApi,
  { name, start, end, layerId, organizer, meta }: EventPayload,
  /** The events as they were before it was sent. */
  before: EventsState,
  /** Of the event that was changed. */
  oldExternalId?: string | null,
): Saga<EventData | undefined> {
  const query = { since: before.lastUpdateTs - CLOCK_ERROR, from: start, to: end };
  const { eventsByExternalId } = yield* call(() => api.getModifiedEvents(query));
  return Object.entries(eventsByExternalId)
    .flatMap(([id, events]) => (id === oldExternalId || before.byExternalId.has(id) ? [] : events))
    .find(
      (event) =>
        event.name === name &&
        parse(event.start) === start &&
        parse(event.end) === end &&
        agree(event.layerId, layerId) &&
        agree(event.organizer?.email, organizer ?? meta?.organizer),
    );
}
