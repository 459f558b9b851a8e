import type { EventMember, Room } from "../../core/events/EventData.ts";
import type { BusyInterval } from "../../core/rooms/schedules.ts";
import type { Interval } from "../../core/time/intervals.ts";

export type { BusyInterval, RestrictionInterval } from "../../core/rooms/schedules.ts";
export type { Interval } from "../../core/time/intervals.ts";

/** The time that a click would book. */
export type BookingOffer = Interval;

interface RowFields {
  /** Of the shown day. */
  intervals?: readonly BusyInterval[];
  canBook?: boolean;
}

/** A row of the timeline: a room or a person. */
export type TimelineResource =
  | (Room & RowFields & { isRoomResource: true })
  | (EventMember & RowFields & { isRoomResource?: false });
