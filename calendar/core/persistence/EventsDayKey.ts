import { DAY, startOf } from "../dates/dates.ts";
import type { LayerId } from "../events/EventData.ts";
import type { EventRecord } from "../events/EventRecord.ts";

/** Keys of a stored day or of the stored events that hold something else. */
const RESERVED = ["lastUpdateTs", "migrations"];

export const isEventDataKey = (key: string) => !RESERVED.includes(key);

/** Days of layers; both ends are first moments of days, and count. */
export interface StoredRange {
  from: number;
  to: number;
  layersIds: readonly (LayerId | null)[];
}

/** The day may have begun an hour earlier or later by the clocks of then: its date counts. */
const readDay = (text: string | undefined) => startOf(Number(text) + DAY / 2, "day");

/** Names a stored event, and the days by which it is found. */
export class EventsDayKey {
  constructor(
    readonly layerId: LayerId | null,
    /** The first moments of the first and of the last day. */
    readonly firstDay: number,
    readonly lastDay: number,
    /** Empty for a whole day with all its events, as earlier versions have stored them. */
    readonly uuid: string,
  ) {}

  static of({ layerId, start, end, uuid }: EventRecord): EventsDayKey {
    const lastMoment = Math.max(start, end - 1);
    return new EventsDayKey(layerId, startOf(start, "day"), startOf(lastMoment, "day"), uuid);
  }

  static fromString(text: string): EventsDayKey {
    const [, layerId = "", firstDay, lastDay = firstDay, ...uuid] = text.split(":");
    return new EventsDayKey(layerId, readDay(firstDay), readDay(lastDay), uuid.join(":"));
  }

  isIn({ from, to, layersIds }: StoredRange): boolean {
    return (
      this.firstDay <= to &&
      this.lastDay >= from &&
      layersIds.map(String).includes(String(this.layerId))
    );
  }

  toString(): string {
    return `events:${this.layerId}:${this.firstDay}:${this.lastDay}:${this.uuid}`;
  }
}
