import { DAY, startOf } from "../dates/dates.ts";
import type { LayerId } from "../events/EventData.ts";

/** Keys of a stored day or of the stored events that hold something else. */
const RESERVED = ["lastUpdateTs", "migrations"];

export const isEventDataKey = (key: string) => !RESERVED.includes(key);

/** Names the events of one layer that touch one day. */
export class EventsDayKey {
  constructor(
    readonly layerId: LayerId | null,
    /** The day's first moment. */
    readonly dayTs: number,
  ) {}

  /** The day may have begun an hour earlier or later by the clocks of then: its date counts. */
  static fromString(text: string): EventsDayKey {
    const [, layerId = "", dayTs] = text.split(":");
    return new EventsDayKey(layerId, startOf(Number(dayTs) + DAY / 2, "day"));
  }

  toString(): string {
    return `events:${this.layerId}:${this.dayTs}`;
  }
}
