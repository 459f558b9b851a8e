import { type Map as ImmutableMap, is } from "immutable";
import type { EventRecord } from "../events/EventRecord.ts";
import { EventsDayKey, type StoredRange } from "./EventsDayKey.ts";

/** The part of the store's state that the stored events are made of. */
export interface EventsSource {
  readonly events: {
    readonly byUuid: ImmutableMap<string, EventRecord>;
    readonly lastUpdateTs: number | null;
  };
  /** The version of the stored data; goes with each event, since they are read one by one. */
  readonly migrations: unknown;
}

/** What is stored of an event that is gone. */
export const GONE = {};

/** What is under the pointer now won't be there at the next start. */
const rest = (event: EventRecord) =>
  event.hovered || event.activated ? event.merge({ hovered: false, activated: false }) : event;

/**
 * Selects each event by itself, so that nothing is written over that the page doesn't know. One that
 * stays the same stays the same object, else each move of the pointer and each minute would write all
 * of them again. One that has left the days that are shown is gone, of others it isn't known.
 */
export function createStoredDaysSelector(getShown: () => StoredRange) {
  let source: EventsSource | undefined;
  let selected = new Map<string, unknown>();

  return (state: EventsSource): ReadonlyMap<string, unknown> => {
    const { events, migrations } = state;
    if (source?.events === events && source.migrations === migrations) {
      return selected;
    }
    const next = new Map<string, unknown>([["lastUpdateTs", events.lastUpdateTs]]);
    for (const [uuid, event] of events.byUuid) {
      const key = String(EventsDayKey.of(event));
      const known = selected.get(key);
      const resting = rest(event);
      const isKept = source?.migrations === migrations && is(Object(known)[uuid], resting);
      next.set(key, isKept ? known : { migrations, [uuid]: resting });
    }
    const shown = getShown();
    // What is held under another key has moved, wherever that was.
    const hasLeft = (key: EventsDayKey) => events.byUuid.has(key.uuid) || key.isIn(shown);
    for (const [key, value] of selected) {
      if (!next.has(key) && (value === GONE || hasLeft(EventsDayKey.fromString(key)))) {
        next.set(key, GONE);
      }
    }
    source = state;
    selected = next;
    return selected;
  };
}
