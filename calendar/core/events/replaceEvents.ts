import isEqual from "react-fast-compare";
import { Session } from "../runtime/session.ts";
import { replaceIndexed } from "../time/replaceIndexed.ts";
import { getTimePlaces } from "../time/TimeIndex.ts";
import type { EventData } from "./EventData.ts";
import { EventRecord } from "./EventRecord.ts";
import { getOwnerKey } from "./getOwnerKey.ts";
import type { EventsState } from "./state.ts";

const indexes = {
  /** Brief intervals have no external id: they are no group. */
  byExternalId: ({ externalId, uuid }: EventRecord) =>
    externalId === null ? [] : [[externalId, uuid]],
  byTime: (event: EventRecord) =>
    getTimePlaces(event).map((path) => [getOwnerKey(event.ownerId), event.type, ...path]),
};

/** The one edit behind every change: whoever moves an event removes the old record with it. */
export const replaceRecords = (
  state: EventsState,
  removed: Iterable<EventRecord>,
  added: Iterable<EventRecord>,
): EventsState => replaceIndexed(state, removed, added, indexes);

/**
 * The same for what the server sends. Events that it doesn't give to anybody belong to the owner.
 * One that came as it was stays the same object, so that it is not drawn again.
 */
export function replaceEvents(
  state: EventsState,
  removed: Iterable<EventRecord>,
  added: readonly (EventData | EventRecord)[],
  ownerId?: string | null,
): EventsState {
  return replaceRecords(
    state,
    removed,
    added.map((event) =>
      event instanceof EventRecord
        ? reuse(state.byUuid.get(event.uuid), event)
        : toRecord(state.byUuid, event, event.ownerId || ownerId || Session.login || null),
    ),
  );
}

/** The data that records were made from. One that is changed here becomes a new record, without any. */
const sources = new WeakMap<EventRecord, EventData>();

/**
 * Most answers say nothing new: then no record is made only to find that out. The owner isn't compared
 * with the data, which seldom name one: the uuid does.
 */
function toRecord(
  held: EventsState["byUuid"],
  data: EventData,
  ownerId: string | null,
): EventRecord {
  const { id = null, layerId, instanceStartTs } = data;
  const present = held.get(EventRecord.makeUUID(id, layerId, instanceStartTs, ownerId));
  if (present && isEqual(sources.get(present), data)) {
    return present;
  }
  const event = reuse(present, new EventRecord({ ...data, ownerId }));
  sources.set(event, data);
  return event;
}

/** The pointer stays where it is while its event is loaded again. */
function reuse(present: EventRecord | undefined, event: EventRecord): EventRecord {
  if (!present) {
    return event;
  }
  const { hovered, activated } = present;
  const next = event.set("hovered", hovered).set("activated", activated);
  return isEqual(next.toObject(), present.toObject()) ? present : next;
}
