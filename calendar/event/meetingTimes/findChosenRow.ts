import { parse } from "../../core/dates/dates.ts";
import type { ResourceSlot, Room } from "../../core/events/EventData.ts";
import type { SuggestedInterval } from "../../core/suggest/meetingTimes.ts";
import type { Interval } from "../../core/time/intervals.ts";

interface Offer {
  interval: SuggestedInterval;
  officeId: number;
  room: Room;
}

/** The row that holds an offered room at the offered time; -1 when the event has another. */
export const findChosenRow = (
  rows: readonly ResourceSlot[],
  { start, end }: Interval,
  { interval, officeId, room }: Offer,
): number =>
  parse(interval.start) === start && parse(interval.end) === end
    ? rows.findIndex((row) => row.officeId === officeId && row.resource?.email === room.email)
    : -1;
