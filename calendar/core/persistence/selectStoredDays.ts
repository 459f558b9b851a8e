import { type Map as ImmutableMap, is } from "immutable";
import type { EventRecord } from "../events/EventRecord.ts";
import { getTouchedDays } from "../time/TimeIndex.ts";
import { EventsDayKey } from "./EventsDayKey.ts";

/** The part of the store's state that the stored events are made of. */
export interface EventsSource {
  readonly events: {
    readonly byUuid: ImmutableMap<string, EventRecord>;
    readonly lastUpdateTs: number | null;
  };
  /** The version of the stored data; goes with each day, since days are read one by one. */
  readonly migrations: unknown;
}

type Day = Map<string, EventRecord>;

/** What is under the pointer now won't be there at the next start. */
const rest = (event: EventRecord) =>
  event.hovered || event.activated ? event.merge({ hovered: false, activated: false }) : event;

/** The days that the event touches, so that a trip isn't gone on its second day. */
const getKeys = ({ layerId, start, end }: EventRecord): string[] =>
  getTouchedDays(start, end).map((day) => String(new EventsDayKey(layerId, day)));

const isSameDay = (one: Day, other: Day | undefined) =>
  one.size === other?.size &&
  [...one].every(([uuid, event]) => {
    const known = other.get(uuid);
    return known === event || is(known, event);
  });

/**
 * Selects the events by layer and day. A day whose events are the same stays the same object, else
 * each move of the pointer and each minute would write all of them again.
 */
export function createStoredDaysSelector() {
  let source: EventsSource | undefined;
  let days = new Map<string, Day>();
  let selected = new Map<string, unknown>();

  return (state: EventsSource): ReadonlyMap<string, unknown> => {
    const { events, migrations } = state;
    if (source?.events === events && source.migrations === migrations) {
      return selected;
    }
    const present = new Map<string, Day>();
    for (const event of events.byUuid.values()) {
      const resting = rest(event);
      for (const key of getKeys(event)) {
        const day = present.get(key) ?? new Map();
        present.set(key, day.set(event.uuid, resting));
      }
    }
    const next = new Map<string, unknown>([["lastUpdateTs", events.lastUpdateTs]]);
    for (const [key, day] of present) {
      const isKept = source?.migrations === migrations && isSameDay(day, days.get(key));
      next.set(key, isKept ? selected.get(key) : { migrations, ...Object.fromEntries(day) });
    }
    source = state;
    days = present;
    selected = next;
    return selected;
  };
}
