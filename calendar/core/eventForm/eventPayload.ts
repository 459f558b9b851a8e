/*
 * Turns the values of an event form into what is sent to save it. People and chosen rooms become
 * plain addresses, the dates are normalized, and values that only the form needs are dropped. The
 * initial values serve only to settle whether participants may edit.
 */
import { omit } from "es-toolkit";
import { convertRepetition } from "../repetition/convertRepetition.ts";
import { Localizer } from "../texts/Localizer.ts";
import type { EventFormValues, EventPayload } from "./EventFormValues.ts";
import { normalizeEventDates } from "./eventDates.ts";
import { getResourceEmails, hasChosenResource } from "./rooms.ts";

/** What the server is told to save a form. */
export function prepareEventValuesForServer(
  values: EventFormValues,
  initialValues: EventFormValues,
  { changeOrganizer = false }: { changeOrganizer?: boolean | undefined },
): EventPayload {
  const { start, end } = normalizeEventDates(values);
  // Whatever isn't listed here is sent as it stands, so a new value that only the form needs has
  // to be added to the list.
  const kept = omit(values, [
    "attendees",
    "considerOptionalAttendees",
    "creationId",
    "ignoreUsersEvents",
    "optionalAttendees",
    "organizer",
    "organizerLetToEditAnyMeeting",
    "originalParticipantsCanEdit",
    "repeat",
    "repetition",
    "resources",
    "resourcesFilter",
    "searchedOffices",
    "shouldCheckAvailability",
    "subscribers",
    "totalAttendees",
    "totalOptionalAttendees",
  ]);
  // The computed fields follow the kept ones because they must override the raw name, dates and
  // right to edit. The repetition is converted from the normalized start, not from the one in the
  // form.
  return {
    ...kept,
    name: values.name.trim() ? values.name : Localizer.get("event", "withoutName"),
    start,
    end,
    participantsCanEdit: getParticipantsCanEdit(values, initialValues),
    ...getOrganizer(values, changeOrganizer),
    attendees: [...getAttendeeEmails(values), ...getResourceEmails(values)],
    optionalAttendees: getOptionalAttendeeEmails(values),
    ...(values.repeat && { repetition: convertRepetition(start, values.repetition) }),
  };
}

type People = Pick<EventFormValues, "attendees" | "optionalAttendees">;

export const getAttendeeEmails = (event?: Partial<People> | null): string[] =>
  (event?.attendees ?? []).map(({ email }) => email);

export const getOptionalAttendeeEmails = (event?: Partial<People> | null): string[] =>
  (event?.optionalAttendees ?? []).map(({ email }) => email);

/** What the organizer allows in all of his meetings is not written into this one. */
function getParticipantsCanEdit(values: EventFormValues, initialValues: EventFormValues): boolean {
  // Two missing organizers count as the same one.
  const isSameOrganizer = values.organizer?.email === initialValues.organizer?.email;
  return isSameOrganizer && initialValues.organizerLetToEditAnyMeeting
    ? values.originalParticipantsCanEdit
    : values.participantsCanEdit;
}

function getOrganizer({ organizer, resources }: EventFormValues, changeOrganizer: boolean) {
  if (!organizer) {
    return {};
  }
  // A new organizer is named openly only if the caller asks for it and no room is chosen;
  // otherwise his address goes into meta.
  return changeOrganizer && !hasChosenResource(resources)
    ? { organizer: organizer.email }
    : { meta: { organizer: organizer.email } };
}
