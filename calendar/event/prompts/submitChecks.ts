/*
 * Looks at the form's values before a save, for EventFormPrompts: one check finds a room that
 * rules out a series, the other tells whether the guest list is all that changed.
 */
import isEqual from "react-fast-compare";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { getAttendeeEmails } from "../../core/eventForm/eventPayload.ts";
import { getResourceEmails } from "../../core/eventForm/rooms.ts";
import type { Room } from "../../core/events/EventData.ts";

/** A chosen room that takes no event that repeats. */
export const findUnrepeatableRoom = ({
  repeat,
  resources,
}: Pick<EventFormValues, "repeat" | "resources">): Room | undefined =>
  repeat
    ? resources.flatMap(({ resource }) => (resource?.repetitionUnacceptable ? resource : []))[0]
    : undefined;

/**
 * A change in one of these means more than a change of guests. A field that is neither listed here
 * nor compared below goes unnoticed.
 */
const TOLD = [
  "name",
  "description",
  "location",
  "start",
  "end",
  "isAllDay",
  "repeat",
  "repetition",
] as const;

/** Of a change of the guests alone, those who stay needn't hear. */
export function areOnlyGuestsChanged(initial: EventFormValues, current: EventFormValues): boolean {
  // Sorted, so that the same guests in another order, such as Ann and Bob against Bob and Ann,
  // count as no change.
  const [before, now] = [initial, current].map((values) => getAttendeeEmails(values).sort());
  return (
    TOLD.every((field) => isEqual(initial[field], current[field])) &&
    initial.organizer?.email === current.organizer?.email &&
    isEqual(getResourceEmails(initial).sort(), getResourceEmails(current).sort()) &&
    initial.attendees.length > 0 &&
    current.attendees.length > 0 &&
    !isEqual(before, now)
  );
}
