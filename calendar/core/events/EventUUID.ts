/*
 * Turns the parts that identify an occurrence into one colon-separated key and back.
 */
import { parse } from "../dates/dates.ts";
import type { LayerId } from "./EventData.ts";

/** Names one occurrence of an event, as one person sees it in one layer. */
export class EventUUID {
  readonly instanceStartTs: number;

  constructor(
    readonly eventId: number | string | null,
    readonly layerId: LayerId | null = null,
    instanceStartTs?: number | string | null,
    readonly ownerId?: string | null,
  ) {
    // A number here keeps the colons of a text such as "10:00:00" out of the key.
    this.instanceStartTs = parse(instanceStartTs);
  }

  static fromString(text: string): EventUUID {
    // Ids come back as text: 7 returns as "7".
    const [eventId = "", layerId, instanceStartTs, ownerId] = text.split(":");
    return new EventUUID(eventId, layerId, Number(instanceStartTs), ownerId);
  }

  toString(): string {
    return `${this.eventId}:${this.layerId}:${this.instanceStartTs}:${this.ownerId}`;
  }
}
