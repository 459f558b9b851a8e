import type { EventMember, Room } from "../events/EventData.ts";
import type { TimelineInterval } from "../time/intervals.ts";

/** Milliseconds, or local text. */
type Moment = number | string;

/** What takes a room's time: an event, or somebody who is just choosing the room. */
export type RoomBooking =
  | { eventId: number; start: Moment; end: Moment; layerId?: number }
  | { reservationId: number; start: Moment; end: Moment; authorInfo: EventMember };

/** A time at which a room is closed; without an end it lasts all day. */
export interface RoomRestriction {
  start?: Moment;
  end?: Moment;
  title?: string;
}

/** A room's day, as the server tells of it. */
export interface ResourceSchedule {
  info: Room;
  events: RoomBooking[];
  restrictions?: RoomRestriction[];
}

export interface OfficeSchedule {
  id: number;
  name: string;
  resources: ResourceSchedule[];
}

/** Somebody's busy times, as the server tells of them. */
export interface MemberIntervals {
  email: string;
  intervals: { start: Moment; end: Moment; eventIds: number[] }[];
}

/** A busy time on the timeline. */
export interface BusyInterval extends TimelineInterval {
  eventId?: number | "draft";
  eventIds?: readonly (number | "draft")[];
  /** The user's calendar that holds the event. */
  layerId?: number;
  /** Of a reservation that is no event yet. */
  events?: { organizer: EventMember }[];
  /** The event that is being edited. */
  isReservation?: boolean;
  /** It can't be dragged here. */
  isUntouchable?: boolean;
  isFirstOfGroup?: boolean;
  isLastOfGroup?: boolean;
}

/** A closed time on the timeline. */
export interface RestrictionInterval {
  start: number;
  end: number;
  title?: string | undefined;
}

/** A room's row on the timeline. */
export interface RoomEntry extends Room {
  isRoomResource: true;
  intervals: readonly BusyInterval[];
}

export interface OfficeRoomList {
  title: string;
  resources: readonly RoomEntry[];
}

/** A person's row on the timeline. */
export interface MemberEntry extends EventMember {
  canBook: true;
  intervals: readonly BusyInterval[];
}
