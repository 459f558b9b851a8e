import { parse } from "../../core/dates/dates.ts";
import type { EventPayload } from "../../core/eventForm/EventFormValues.ts";
import type { EventData } from "../../core/events/EventData.ts";
import { call, type Saga } from "../saga/effects.ts";
import type { EventsApi } from "./EventsApi.ts";

/**
 * The new event that the server has made of a form since then, when its answer was lost: nobody here
 * knows its id.
 */
export function* findMade(
  api: EventsApi,
  { name, start, end }: EventPayload,
  since: number,
  /** Of the event that was changed. */
  oldExternalId?: string | null,
): Saga<EventData | undefined> {
  const range = { from: start, to: end };
  const { eventsByExternalId } = yield* call(() => api.getModifiedEvents({ since, ...range }));
  return Object.values(eventsByExternalId)
    .flat()
    .find(
      (event) =>
        event.externalId !== oldExternalId &&
        event.name === name &&
        parse(event.start) === start &&
        parse(event.end) === end,
    );
}
