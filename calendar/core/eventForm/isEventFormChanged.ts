/*
 * Compares two states of an event form after reducing people and rooms to sorted addresses and
 * leaving out values that don't count as an edit.
 */
import { omit } from "es-toolkit";
import isEqual from "react-fast-compare";
import type { EventFormValues } from "./EventFormValues.ts";
import { getAttendeeEmails, getOptionalAttendeeEmails } from "./eventPayload.ts";
import { getResourceEmails } from "./rooms.ts";

type Given = EventFormValues | null | undefined;

/** Whether the user changed anything that would be lost; the order of people and rooms is nothing. */
export function isEventFormChanged(initial: Given, current: Given): boolean {
  // A form whose values aren't there yet has nothing to lose.
  if (!initial || !current) {
    return false;
  }
  // If there was no organizer at first, both sides get the same empty value, so choosing one
  // doesn't count; replacing or removing an existing one does.
  const toComparable = (values: EventFormValues) => ({
    ...omit(values, [
      "considerOptionalAttendees",
      "isAutofitEnabled",
      "isAutofitOn",
      "oneToOneWithCurrentUserOpponentTelegramAccount",
      "organizer",
      "resourcesFilter",
      "searchedOffices",
      "subscribers",
      "suggestedIntervals",
      "zoomCreatorPlanType",
    ]),
    organizer: initial.organizer && values.organizer?.email,
    attendees: getAttendeeEmails(values).sort(),
    optionalAttendees: getOptionalAttendeeEmails(values).sort(),
    resources: getResourceEmails(values).sort(),
  });
  return !isEqual(toComparable(initial), toComparable(current));
}
