import { EventsDayKey, isEventDataKey } from "../persistence/EventsDayKey.ts";
import type { StoredState } from "../persistence/rehydrated.ts";
import { EventRecord } from "./EventRecord.ts";
import { getDayEvents } from "./heldEvents.ts";
import { replaceEvents } from "./replaceEvents.ts";
import type { EventsState } from "./state.ts";

/** Stored days take the place of the held ones. */
export function restoreDays(
  state: EventsState,
  { lastUpdateTs, ...stored }: StoredState,
): EventsState {
  const days = Object.entries(stored).filter(([key]) => isEventDataKey(key));
  const events = days
    .flatMap(([, day]) => Object.values(Object(day)))
    .filter((value) => value instanceof EventRecord)
    // Nobody waits any longer for what was being saved then.
    .map((event) => event.set("isInProgress", false));
  if (!lastUpdateTs || events.length === 0) {
    return state;
  }
  const removed = days.flatMap(([key]) => getDayEvents(state, EventsDayKey.fromString(key).dayTs));
  return { ...replaceEvents(state, removed, events), lastUpdateTs };
}
