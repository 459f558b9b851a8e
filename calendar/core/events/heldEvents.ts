import { parse } from "../dates/dates.ts";
import { selectInRange } from "../time/TimeIndex.ts";
import type { EventsRange } from "./actions.ts";
import type { LayerId } from "./EventData.ts";
import type { EventRecord } from "./EventRecord.ts";
import { getOwnerKey } from "./getOwnerKey.ts";
import type { EventsState } from "./state.ts";

/** All held occurrences and copies of the event; an event without such a group is alone. */
export function getCopies(
  { byUuid, byExternalId }: EventsState,
  event: EventRecord,
): EventRecord[] {
  const group = byExternalId.get(event.externalId ?? "");
  const held = byUuid.get(event.uuid);
  return group ? [...group.values()] : held ? [held] : [];
}

export const getLayerEvents = ({ byUuid }: EventsState, layerId: LayerId): EventRecord[] =>
  [...byUuid.values()].filter((event) => String(event.layerId) === String(layerId));

/** The owner's events that touch one of the days. */
export const getOwnerEvents = (
  { byTime }: EventsState,
  ownerId: string | undefined,
  { from, to }: EventsRange,
): EventRecord[] =>
  [...(byTime.get(getOwnerKey(ownerId))?.values() ?? [])].flatMap((index) => [
    ...selectInRange(index, parse(from), parse(to)).values(),
  ]);
