/*
 * Answers the requests about rooms, offices and who is free. A request's times pass through
 * readWanted, which puts them on the calendar's clock, and getAvailability then weighs them
 * against the kept events and, for rooms, the reservations. Schedules take another path: the
 * handler collects the candidates of each office, and writeOffices lists what occupies them on one
 * day. Events and reservations live in the shared SampleCalendar, so a reservation added by one
 * request counts in the answers to later ones.
 */
import type {
  AvailabilityEntry,
  WantedTime,
} from "../../../calendar/core/events/availabilityRequest.ts";
import type { EventId, Room } from "../../../calendar/core/events/EventData.ts";
import type { OfficeSchedule, ResourceSchedule } from "../../../calendar/core/rooms/schedules.ts";
import type { PlanningModels } from "../../../calendar/server/models/planningModels.ts";
import { findConflict, getEngagements, getPart } from "../sample/engagements.ts";
import type { Series } from "../sample/occurrences.ts";
import { closedTimes, findRoom, findRooms, offices, type SampleRoom } from "../sample/offices.ts";
import { findPerson, nora } from "../sample/people.ts";
import type { SampleCalendar } from "../sample/SampleCalendar.ts";
import { DAY, fromText, type Span, toDate, toText } from "../sample/time.ts";
import { findEvent, writeShown } from "./events.ts";
import type { Handlers, ModelContext } from "./Handlers.ts";
import { writeMember, writeMembers } from "./writeEvent.ts";

export interface Wanted extends Series {
  exceptEventId?: EventId | null | undefined;
  connectionId?: string | undefined;
}

/**
 * Gives a request the shape of a series, so that a single time and a repeated one are checked in
 * the same way. No repetition becomes null, and nothing is missing from a series that is only
 * being asked about.
 */
export const readWanted = (
  calendar: SampleCalendar,
  { start, end, repetition, exceptEventId }: WantedTime,
  connectionId?: string,
): Wanted => ({
  start: calendar.clock.read(start),
  end: calendar.clock.read(end),
  repetition: repetition ?? null,
  missing: [],
  exceptEventId,
  connectionId,
});

/** Friends keep their calendars elsewhere, and of strangers nothing is known. */
export function getAvailability(
  calendar: SampleCalendar,
  email: string,
  wanted: Wanted,
): Omit<AvailabilityEntry, "email"> {
  // The event being edited is named here so that its own old time does not stand in the way of its
  // new one.
  const others = calendar.getOthers(wanted.exceptEventId);
  if (findRoom(email)) {
    // Without a conflict both values stay undefined and the room is plainly available. If the
    // first occurrence is already taken, freeBefore is 0 and the room is busy. If three are free
    // before the clash, freeBefore is 3: the room is still available, but with
    // availableRepetitions 3 and the date of the last free one as dueDate.
    const { freeBefore, last } = findConflict(others, email, wanted) ?? {};
    const isReserved = calendar.reservations.find(email, wanted, wanted.connectionId).length > 0;
    return isReserved || freeBefore === 0
      ? { availability: "busy" }
      : {
          availability: "available",
          ...(last ? { availableRepetitions: freeBefore, dueDate: toDate(last.start) } : {}),
        };
  }
  // Rooms have been dealt with above, so only people and unknown addresses get here. A person who
  // is known but has no login is answered like a stranger.
  if (!findPerson(email)?.login) {
    return { availability: "unknown" };
  }
  const engagements = getEngagements(others, email, wanted);
  // One engagement that is not open is enough for "busy". If all of them are open the answer is
  // "maybe", and "available" is left for an empty list.
  const isBusy = engagements.some(({ isOpen }) => !isOpen);
  return { availability: isBusy ? "busy" : engagements.length > 0 ? "maybe" : "available" };
}

/** Free ones, by name. */
export const findFreeRooms = (
  calendar: SampleCalendar,
  candidates: readonly SampleRoom[],
  wanted: Wanted,
): Room[] =>
  candidates
    .filter(({ canBook }) => canBook)
    .map((room) => ({ ...room, ...getAvailability(calendar, room.email, wanted) }))
    .filter(({ availability }) => availability === "available")
    .sort((one, other) => one.name.localeCompare(other.name));

interface ScheduleOptions {
  date: string;
  exceptEventId?: EventId | null | undefined;
  connectionId?: string | undefined;
}

/**
 * Puts events and reservations of one day into a single list, events first. They are told apart by
 * their keys: an event has eventId, a reservation has reservationId and the member who made it.
 * The list is not sorted by time across the two kinds.
 */
function writeSchedule(
  calendar: SampleCalendar,
  info: SampleRoom,
  { date, exceptEventId, connectionId }: ScheduleOptions,
): ResourceSchedule {
  const { email } = info;
  const day = readDay(date);
  const closed = closedTimes[email];
  // A room without closed times gets an empty list of restrictions. Otherwise each bound is
  // written only if it is set: on "2026-06-12" a from of "18:00" becomes "2026-06-12T18:00:00",
  // and without a to the restriction has no end.
  return {
    info,
    events: [
      ...getEngagements(calendar.getOthers(exceptEventId), email, day).map(
        ({ event, ...times }) => ({
          eventId: event.id,
          ...writeTimes(times),
        }),
      ),
      ...calendar.reservations.find(email, day, connectionId).map(({ id, author, ...times }) => ({
        reservationId: id,
        authorInfo: writeMember(author),
        ...writeTimes(times),
      })),
    ],
    restrictions: closed
      ? [
          {
            title: closed.title,
            ...(closed.from ? { start: `${date}T${closed.from}:00` } : {}),
            ...(closed.to ? { end: `${date}T${closed.to}:00` } : {}),
          },
        ]
      : [],
  };
}

/**
 * Starts at the midnight that begins the date and lasts one DAY. This constant and the next are
 * declared below the function that uses them, which works because it is called only after the
 * module has been evaluated.
 */
const readDay = (date: string): Span => ({ start: fromText(date), end: fromText(date) + DAY });
const writeTimes = ({ start, end }: Span) => ({ start: toText(start), end: toText(end) });

/** One office after the other, each once, with the days of its rooms. */
export const writeOffices = (
  calendar: SampleCalendar,
  found: ReadonlyMap<number, readonly SampleRoom[]>,
  options: ScheduleOptions,
): OfficeSchedule[] =>
  [...found].map(([id, candidates]) => ({
    id,
    name: offices.find((office) => office.id === id)?.name ?? "",
    resources: candidates.map((room) => writeSchedule(calendar, room, options)),
  }));

/**
 * The same header is read when a reservation is made and when free time is asked for, so both
 * sides carry the same connection id. It is undefined if the client sends none.
 */
export const getConnection = (headers: ModelContext["headers"]) => headers["x-zelmar-nira-cid"];

export const roomHandlers: Handlers<
  Extract<
    keyof PlanningModels,
    | "get-availabilities"
    | "do-reserve-resources"
    | "do-cancel-resources-reservation"
    | "find-available-resources"
    | "get-resources-schedule"
    | "get-availability-intervals"
    | "get-events-brief"
    | "get-offices"
    | "get-offices-tz-offsets"
  >
> = {
  "get-availabilities": ({ emails, ...time }, { calendar, headers }) => {
    // An address that is neither a person nor a room is left out of the answer altogether, while a
    // known person without a login stays in it as "unknown".
    const wanted = readWanted(calendar, time, getConnection(headers));
    return emails
      .filter((email) => findPerson(email) ?? findRoom(email))
      .map((email) => ({ email, ...getAvailability(calendar, email, wanted) }));
  },

  "do-reserve-resources": ({ reservationId: id, emails, ...time }, { calendar, headers }) => {
    // Only start and end are kept, so a reservation covers one span even if the request has a
    // repetition. The connection id is therefore not passed to readWanted but stored with the
    // reservation itself.
    const { start, end } = readWanted(calendar, time);
    const connectionId = getConnection(headers);
    calendar.reservations.add({ id, emails, start, end, connectionId, author: nora.email });
    return {};
  },

  "do-cancel-resources-reservation": ({ reservationId }, { calendar }) => {
    calendar.reservations.remove(reservationId);
    return {};
  },

  "find-available-resources": ({ query, officeId, filter, ...time }, { calendar, headers }) => {
    // An empty query matches every name, so it lists all the free rooms that the office and the
    // filter allow.
    const text = query.trim().toLowerCase();
    const named = findRooms(officeId, filter).filter(({ name }) =>
      name.toLowerCase().includes(text),
    );
    const wanted = readWanted(calendar, time, getConnection(headers));
    return { resources: findFreeRooms(calendar, named, wanted) };
  },

  "get-resources-schedule": (params, { calendar, headers }) => {
    const { officeId, email, filter = [], bookableOnly, ...options } = params;
    // A single office id and a list of them are treated alike, and the filter at the same index
    // goes with each id. The Map keeps one entry per office: if an id is repeated, it keeps its
    // first place but takes the candidates found last.
    const found = new Map(
      [officeId].flat().map((id, index) => {
        const candidates = findRooms(id, filter[index]);
        return [id, email ? candidates.filter((room) => email.includes(room.email)) : candidates];
      }),
    );
    // Added to the remaining options, which hold the date and the event to leave out, so that
    // writeSchedule can pass it on when it looks for reservations.
    const connectionId = getConnection(headers);
    // The owner's events of the day come along as soon as bookableOnly is given, even as false;
    // its presence decides, not its value.
    return {
      intervals: { offices: writeOffices(calendar, found, { ...options, connectionId }) },
      ...(bookableOnly === undefined
        ? {}
        : {
            events: {
              events: writeShown(calendar, readDay(options.date)),
              lastUpdateTs: calendar.stamp(),
            },
          }),
    };
  },

  "get-availability-intervals": ({ emails, date, exceptEventId }, { calendar }) =>
    emails
      .filter((email) => findRoom(email) ?? findPerson(email)?.login)
      .map((email) => ({
        email,
        intervals: getEngagements(calendar.getOthers(exceptEventId), email, readDay(date)).map(
          ({ event, ...times }) => ({ ...writeTimes(times), eventIds: [event.id] }),
        ),
      })),

  "get-events-brief": ({ eventIds }, { calendar }) => ({
    events: eventIds.map((eventId) => {
      const event = findEvent(calendar, eventId);
      const { id, name, organizer, attendees, othersCanView } = event;
      // The name is left out if others may not view the event and the owner has no part in it. The
      // key is then absent rather than empty.
      const isHidden = !othersCanView && getPart(event, nora.email) === "no";
      return {
        id,
        ...(isHidden ? {} : { name }),
        organizer: organizer === null ? null : writeMember(organizer),
        attendees: writeMembers(attendees),
        resources: event.rooms.flatMap((email) => findRoom(email) ?? []),
      };
    }),
  }),

  "get-offices": ({ includeOthers }) => ({
    offices: offices
      .filter(({ name }) => includeOthers || !name.startsWith("•"))
      .map(({ id, name, cityName }) => ({ id, name, cityName })),
  }),

  /** How far their clocks are ahead of the owner's. */
  "get-offices-tz-offsets": (_, { calendar }) => ({
    offices: Object.fromEntries(
      offices.map(({ id, tzOffset }) => [id, tzOffset - calendar.clock.fromClock(0)]),
    ),
  }),
};
