/*
 * Narrows found rooms to those worth offering, by what the form already holds and what its user
 * may do.
 */
import { getResourceEmails } from "../../core/eventForm/rooms.ts";
import type { ResourceSlot, Room } from "../../core/events/EventData.ts";

interface Form {
  /** The whole series is edited. */
  applyToFuture: boolean;
  canEdit: boolean;
  resources: readonly ResourceSlot[];
}

/** The found rooms that may be offered. */
export function filterSuggestedResources<Found extends Pick<Room, "email" | "dueDate">>(
  suggestions: readonly Found[],
  { applyToFuture, canEdit, resources }: Form,
): Found[] {
  const chosen = getResourceEmails({ resources });
  // A room with a due date is left out only when both hold: the whole series is meant and the user
  // can't edit.
  const needsWholeSeries = applyToFuture && !canEdit;
  return suggestions.filter(
    ({ email, dueDate }) => !chosen.includes(email) && !(needsWholeSeries && dueDate),
  );
}
