import { parse } from "../../core/dates/dates.ts";
import type { eventActions } from "../../core/events/actions.ts";
import { call, type Saga } from "../saga/effects.ts";
import { attempt } from "./attempt.ts";
import type { EventsApi } from "./EventsApi.ts";

type Change = ReturnType<typeof eventActions.updateEvent>;

/**
 * One day of a series, and the rest of it, become events of their own when they are saved. Gives
 * nothing when theirs isn't found: the series' id would stand for other days.
 */
export function* findSavedId(
  api: EventsApi,
  { oldEvent, newEvent, applyToFuture = false }: Change,
  /** Of all that the change has touched. */
  externalId: readonly string[],
): Saga<number | undefined> {
  if (!oldEvent.isSeries) {
    return Number(newEvent.id);
  }
  const { start } = newEvent;
  const reply = yield* attempt("findSavedId", () =>
    call(() => api.getEvents({ externalId, from: start, to: start })),
  );
  const found = (reply?.events ?? []).filter(
    (event) => parse(event.start) === start && Boolean(event.isRecurrence) !== applyToFuture,
  );
  // Others of the series may begin then, too.
  const saved =
    found.find(({ id, instanceStartTs }) =>
      applyToFuture ? id !== oldEvent.id : parse(instanceStartTs) === oldEvent.instanceStartTs,
    ) ?? found[0];
  if (saved) {
    return Number(saved.id);
  }
  // As a whole it is still the same event.
  return applyToFuture && externalId.length === 1 ? Number(oldEvent.id) : undefined;
}
