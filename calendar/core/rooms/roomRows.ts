import { add, parse, startOf } from "../dates/dates.ts";
import type { EventFormValues } from "../eventForm/EventFormValues.ts";
import { getResourceEmails } from "../eventForm/rooms.ts";
import { prepareTimelineIntervals } from "../time/intervals.ts";
import type {
  BusyInterval,
  OfficeRoomList,
  OfficeSchedule,
  ResourceSchedule,
  RestrictionInterval,
  RoomBooking,
} from "./schedules.ts";

/** Of somebody who is just choosing the room there is no event to be asked for. */
const toBusyInterval = (booking: RoomBooking) =>
  "reservationId" in booking
    ? { start: booking.start, end: booking.end, events: [{ organizer: booking.authorInfo }] }
    : { ...booking, eventIds: [booking.eventId] };

/** The rooms' busy times of a day, by address; with the edited event in those chosen for it. */
export function getRoomIntervals(
  rooms: readonly ResourceSchedule[],
  day: number,
  event?: EventFormValues,
): Record<string, readonly BusyInterval[]> {
  const chosen = event ? getResourceEmails(event) : [];
  const place = event
    ? [{ isReservation: true, eventIds: [], start: event.start, end: event.end }]
    : [];
  return prepareTimelineIntervals(
    rooms.map(({ info: { email }, events }) => ({
      email,
      intervals: [...events.map(toBusyInterval), ...(chosen.includes(email) ? place : [])],
    })),
    day,
  );
}

/** When the rooms are closed on a day, by address. Where nobody may book, that is all day. */
export function buildRestrictions(
  rooms: readonly ResourceSchedule[],
  day: number,
): Record<string, readonly RestrictionInterval[]> {
  const start = startOf(day, "day");
  const end = add(start, 1, "day");
  return Object.fromEntries(
    rooms.map(({ info: { email, canBook, protection }, restrictions = [] }) => [
      email,
      [
        ...restrictions.map((closed) => ({
          ...closed,
          start: closed.start === undefined ? start : parse(closed.start),
          end: closed.end === undefined ? end : parse(closed.end),
        })),
        ...(canBook === false ? [{ start, end, title: protection }] : []),
      ],
    ]),
  );
}

/** A list for each office, with the rows of its rooms: each can be clicked. */
export const buildOfficeRoomLists = (
  offices: readonly OfficeSchedule[],
  event: EventFormValues,
  day: number,
  getTitle: (office: { name: string }) => string,
): OfficeRoomList[] =>
  offices.map(({ id: officeId, name, resources }) => {
    const intervals = getRoomIntervals(resources, day, event);
    return {
      title: getTitle({ name }),
      resources: resources.map(({ info }) => ({
        ...info,
        officeId,
        isRoomResource: true,
        canBook: true,
        intervals: intervals[info.email] ?? [],
      })),
    };
  });
