import { EventRecord } from "../events/EventRecord.ts";
import { EventsDayKey } from "./EventsDayKey.ts";
import type { StoredState } from "./rehydrated.ts";

/**
 * The events of what was read. The record that bears an event's name is newer than others that hold it:
 * whole days of earlier versions, and what was stored before the clocks changed.
 */
export function getStoredEvents(stored: StoredState): EventRecord[] {
  const records = Object.entries(stored).map(
    ([key, record]) => [EventsDayKey.fromString(key).uuid, record] as const,
  );
  const names = new Set(records.map(([name]) => name));
  return records.flatMap(([name, record]) =>
    Object.values(Object(record))
      .filter((value) => value instanceof EventRecord)
      .filter(({ uuid }) => uuid === name || !names.has(uuid)),
  );
}
