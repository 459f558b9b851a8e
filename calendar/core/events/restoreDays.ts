import { EventsDayKey } from "../persistence/EventsDayKey.ts";
import { getStoredEvents } from "../persistence/getStoredEvents.ts";
import type { StoredState } from "../persistence/rehydrated.ts";
import { replaceEvents } from "./replaceEvents.ts";
import type { EventsState } from "./state.ts";

/** Stored events take the place of the held ones; one whose record was emptied has gone. */
export function restoreDays(state: EventsState, stored: StoredState): EventsState {
  const { lastUpdateTs } = stored;
  if (!lastUpdateTs) {
    return state;
  }
  const removed = [...state.byUuid.values()].filter(
    (event) => String(EventsDayKey.of(event)) in stored,
  );
  // Nobody waits any longer for what was being saved then.
  const events = getStoredEvents(stored).map((event) => event.set("isInProgress", false));
  const restored = replaceEvents(state, removed, events);
  return restored === state ? state : { ...restored, lastUpdateTs };
}
