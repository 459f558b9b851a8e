import type { Decision } from "../../../calendar/core/events/Decision.ts";
import type { KeptEvent } from "./KeptEvent.ts";
import { getOccurrences } from "./occurrences.ts";
import type { Span } from "./time.ts";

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
      return part === "no" || event.availability === "available"
        ? []
        : getOccurrences(event, span).map((times) => ({ ...times, event, isOpen: part !== "yes" }));
    })
    .sort((one, other) => one.start - other.start);
