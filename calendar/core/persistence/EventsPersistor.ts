import type { Store } from "redux";
import { DAY, now, startOf } from "../dates/dates.ts";
import type { EventId, LayerId } from "../events/EventData.ts";
import { EventRecord } from "../events/EventRecord.ts";
import { Session } from "../runtime/session.ts";
import { EventsDayKey, isEventDataKey } from "./EventsDayKey.ts";
import { PersistOptions } from "./PersistOptions.ts";
import type { StoredState } from "./rehydrated.ts";
import { SlicePersistor } from "./SlicePersistor.ts";
import { createStoredDaysSelector, type EventsSource } from "./selectStoredDays.ts";
import { stateTransform } from "./stateTransform.ts";
import { zoneTransform } from "./zoneTransform.ts";

/** Days of layers; both ends are first moments of days, and count. */
export interface StoredRange {
  from: number;
  to: number;
  layersIds: readonly (LayerId | null)[];
}

interface WantedEvent {
  eventId: EventId | string;
  layerId?: LayerId | null;
  instanceStartTs?: number | null;
  ownerId?: string | null;
}

let persistor: SlicePersistor<EventsSource> | undefined;

/** Keeps events by layer and day, so that a start without a network reads only what it shows. */
export const EventsPersistor = {
  /** Nothing comes back at the start, only what is asked for later. */
  init(store: Store<EventsSource>): void {
    if (PersistOptions.allowPersistData) {
      persistor = new SlicePersistor(store, {
        table: "events",
        prefix: `${Session.storagePrefix}:`,
        select: createStoredDaysSelector(),
        getTransforms: (key) =>
          isEventDataKey(key) ? [zoneTransform, stateTransform] : [stateTransform],
      });
      persistor.start();
    }
  },

  /** Writes at once whatever waits. */
  async flush(): Promise<void> {
    await persistor?.flush();
  },

  /** Brings stored days back into the store. */
  async rehydrateEvents(range: StoredRange): Promise<StoredState | undefined> {
    // What still waits to be written is newer than what is stored.
    await persistor?.flush();
    return persistor?.restore((key) => !isEventDataKey(key) || isDayIn(range, key));
  },

  /**
   * After the server has told what there is in the range: stored days whose events are all gone
   * become empty, else a cancelled meeting would return without a network.
   */
  async forgetGoneEvents(range: StoredRange): Promise<void> {
    await persistor?.overwriteGone((key) => isDayIn(range, key), {});
  },

  /** One stored event: exactly the wanted occurrence, or the one nearest to now. */
  async rehydrateEventsWithRecentEvent({
    eventId,
    layerId,
    instanceStartTs,
    ownerId,
  }: WantedEvent): Promise<EventRecord | undefined> {
    if (layerId && instanceStartTs && ownerId) {
      const day = startOf(instanceStartTs, "day");
      const stored = await EventsPersistor.rehydrateEvents({
        from: day,
        to: day + DAY,
        layersIds: [layerId],
      });
      const uuid = EventRecord.makeUUID(eventId, layerId, instanceStartTs, ownerId);
      return getEvents(stored).find((event) => event.uuid === uuid);
    }
    const distance = ({ start }: EventRecord) => Math.abs(start - now());
    return getEvents(await persistor?.read(isEventDataKey))
      .filter(({ id }) => String(id) === String(eventId))
      .sort((one, other) => distance(one) - distance(other))[0];
  },
};

function isDayIn({ from, to, layersIds }: StoredRange, key: string): boolean {
  if (!isEventDataKey(key)) {
    return false;
  }
  const { dayTs, layerId } = EventsDayKey.fromString(key);
  return dayTs >= from && dayTs <= to && layersIds.map(String).includes(String(layerId));
}

const getEvents = (stored: StoredState = {}): EventRecord[] =>
  Object.entries(stored)
    .filter(([key]) => isEventDataKey(key))
    .flatMap(([, day]) => Object.values(Object(day)))
    .filter((value) => value instanceof EventRecord);
