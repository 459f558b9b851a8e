import { minBy } from "es-toolkit";
import type { Store } from "redux";
import { now } from "../dates/dates.ts";
import type { EventId, LayerId } from "../events/EventData.ts";
import { EventRecord } from "../events/EventRecord.ts";
import { Session } from "../runtime/session.ts";
import { EventsDayKey, isEventDataKey, type StoredRange } from "./EventsDayKey.ts";
import { getStoredEvents } from "./getStoredEvents.ts";
import { PersistOptions } from "./PersistOptions.ts";
import type { StoredState } from "./rehydrated.ts";
import { SlicePersistor } from "./SlicePersistor.ts";
import { createStoredDaysSelector, type EventsSource, GONE } from "./selectStoredDays.ts";
import { stateTransform } from "./stateTransform.ts";
import { zoneTransform } from "./zoneTransform.ts";

interface WantedEvent {
  eventId: EventId | string;
  layerId?: LayerId | null;
  instanceStartTs?: number | null;
  ownerId?: string | null;
}

/** They are small. */
const EVENTS_AT_ONCE = 10;

let persistor: SlicePersistor<EventsSource> | undefined;

/** Keeps each event by its layer and days, so that a start without a network reads only what it shows. */
export const EventsPersistor = {
  /** Nothing comes back at the start, only what is asked for later. */
  init(store: Store<EventsSource>, getShown: () => StoredRange): void {
    if (PersistOptions.allowPersistData) {
      persistor = new SlicePersistor(store, {
        table: "events",
        prefix: `${Session.storagePrefix}:`,
        batch: EVENTS_AT_ONCE,
        select: createStoredDaysSelector(getShown),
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

  /** Brings the stored events of days back into the store. */
  async rehydrateEvents(range: StoredRange): Promise<StoredState | undefined> {
    // What still waits to be written is newer than what is stored.
    await persistor?.flush();
    return persistor?.restore(
      (key) => !isEventDataKey(key) || EventsDayKey.fromString(key).isIn(range),
    );
  },

  /**
   * After the server has told what there is in the range: what isn't there any longer would return
   * without a network.
   */
  async forgetGoneEvents(range: StoredRange): Promise<void> {
    const keys = await persistor?.findKeys((key) => EventsDayKey.fromString(key).isIn(range));
    await persistor?.overwriteGone(keys ?? [], GONE);
  },

  /** The same for events that are gone; as a whole, also on days that the page doesn't know. */
  async forgetEvents(gone: readonly EventRecord[], isWhole: boolean): Promise<void> {
    const ids = gone.map(({ id }) => String(id));
    const layersIds = gone.map(({ layerId }) => layerId);
    const days = gone.map(({ instanceStartTs }) => instanceStartTs);
    const stored = await readEvents(ids, layersIds);
    await persistor?.overwriteGone(
      stored
        .filter(({ instanceStartTs }) => isWhole || days.includes(instanceStartTs))
        .map((event) => String(EventsDayKey.of(event))),
      GONE,
    );
  },

  /** One stored event: exactly the wanted occurrence, or the one nearest to now. */
  async rehydrateEventsWithRecentEvent({
    eventId,
    layerId,
    instanceStartTs,
    ownerId,
  }: WantedEvent): Promise<EventRecord | undefined> {
    const events = await readEvents([String(eventId)], layerId ? [layerId] : undefined);
    if (layerId && instanceStartTs && ownerId) {
      const uuid = EventRecord.makeUUID(eventId, layerId, instanceStartTs, ownerId);
      return events.find((event) => event.uuid === uuid);
    }
    return minBy(events, ({ start }) => Math.abs(start - now()));
  },
};

/** On all their days; where no layers are given, in all of them. */
async function readEvents(
  ids: readonly string[],
  layersIds?: readonly (LayerId | null)[],
): Promise<EventRecord[]> {
  await persistor?.flush();
  const stored = await persistor?.read((text) => {
    const key = EventsDayKey.fromString(text);
    return (
      (!layersIds || layersIds.map(String).includes(String(key.layerId))) &&
      (key.uuid === "" || ids.some((id) => key.uuid.startsWith(`${id}:`)))
    );
  });
  return getStoredEvents(stored ?? {}).filter(({ id }) => ids.includes(String(id)));
}
