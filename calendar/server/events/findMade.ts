import { minBy } from "es-toolkit";
import { MINUTE, parse } from "../../core/dates/dates.ts";
import type { EventPayload } from "../../core/eventForm/EventFormValues.ts";
import type { EventData } from "../../core/events/EventData.ts";
import type { ModelData } from "../models/models.ts";
import type { Tries } from "../saga/Creations.ts";
import { call, type Saga } from "../saga/effects.ts";
import type { EventsApi } from "./EventsApi.ts";

/** Of all events that the page holds. */
export interface EventsBefore {
  lastUpdateTs: number;
  externalIds: readonly string[];
}

export type EventTries = Tries<EventPayload, EventsBefore, ModelData<"update-event">>;

/** Before the first load the time is the phone's own, and its clock may be ahead of the server's. */
const CLOCK_ERROR = 5 * MINUTE;

/** What only one of them names can't tell them apart. */
const agree = (told: unknown, asked: unknown) => !told || !asked || String(told) === String(asked);

const isMadeOf = (event: EventData, { name, start, end, layerId, organizer, meta }: EventPayload) =>
  event.name === name &&
  parse(event.start) === start &&
  parse(event.end) === end &&
  agree(event.layerId, layerId) &&
  agree(event.organizer?.email, organizer ?? meta?.organizer);

/**
 * The new event that the server has made of a form, when its answer was lost: nobody here knows its
 * id. Another one of the same name and time must not be taken for it: the user's own would be missing.
 */
export function* findMade(
  api: EventsApi,
  { before, sent, others: answers }: EventTries,
  /** Of the event that was changed. */
  oldExternalId?: string | null,
): Saga<EventData | undefined> {
  const { eventsByExternalId } = yield* call(() =>
    api.getModifiedEvents({
      since: before.lastUpdateTs - CLOCK_ERROR,
      from: Math.min(...sent.map(({ start }) => start)),
      to: Math.max(...sent.map(({ end }) => end)),
    }),
  );
  const others = new Set([
    oldExternalId,
    ...before.externalIds,
    ...answers.flatMap(({ externalIds }) => externalIds),
  ]);
  const made = Object.entries(eventsByExternalId)
    .flatMap(([id, events]) => (others.has(id) ? [] : events))
    .filter((event) =>
      sent.some(
        (values) =>
          isMadeOf(event, values) &&
          // Others may have changed the rest of the series, too. The server adds links to the text.
          (!oldExternalId || (event.description ?? "").includes(values.description.trim())),
      ),
    );
  // A series that was moved within its days may match again later on.
  return minBy(made, ({ start }) => parse(start));
}
