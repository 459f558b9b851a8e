import type { Decision } from "../../../calendar/core/events/Decision.ts";
import type { KeptEvent } from "./KeptEvent.ts";
import { getOccurrences, type Series } from "./occurrences.ts";
import { nora } from "./people.ts";
import { DAY, overlaps, type Span } from "./time.ts";

/** How far ahead a series asks for its rooms. */
const BOOKING_DAYS = 180;

/** A time that an event takes from a person or a room. */
export interface Engagement extends Span {
  event: KeptEvent;
  /** He has not promised to come. */
  isOpen: boolean;
}

/** Whether a person comes, or a room is taken. */
export function getPart(event: KeptEvent, email: string): Decision {
  const { organizer, attendees, optionalAttendees, rooms } = event;
  if (organizer === email || rooms.includes(email)) {
    return "yes";
  }
  return attendees[email] ?? optionalAttendees[email] ?? "no";
}

/** All that a person or a room has to do within a span, the earliest first. */
export const getEngagements = (
  events: readonly KeptEvent[],
  email: string,
  span: Span,
): Engagement[] =>
  events
    .flatMap((event) => {
      const part = getPart(event, email);
      // The calendar's owner may go somewhere and still have time.
      const isFree = email === nora.email && event.availability === "available";
      return part === "no" || isFree
        ? []
        : getOccurrences(event, span).map((times) => ({ ...times, event, isOpen: part !== "yes" }));
    })
    .sort((one, other) => one.start - other.start);

export interface Conflict {
  /** The first occurrence that finds the room taken, and the one before it. */
  occurrence: Span;
  last: Span | undefined;
  freeBefore: number;
}

/** Where a room, or a person, has no time for one of the occurrences. */
export function findConflict(
  events: readonly KeptEvent[],
  email: string,
  series: Series,
): Conflict | undefined {
  const { start, end, repetition } = series;
  const span = { start, end: repetition ? start + BOOKING_DAYS * DAY : end };
  const engagements = getEngagements(events, email, span);
  const occurrences = getOccurrences(series, span);
  const index = occurrences.findIndex((each) => engagements.some((other) => overlaps(each, other)));
  const occurrence = occurrences[index];
  return occurrence && { occurrence, last: occurrences[index - 1], freeBefore: index };
}
