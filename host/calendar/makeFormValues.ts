/*
 * Gives tests a full set of form values, in which a test names just what matters to it. The start
 * is settled first, because the end and the repetition are derived from it. The given values are
 * spread last, so an `end` or a `repetition` among them wins over the derived one.
 */
import { HOUR } from "../../calendar/core/dates/dates.ts";
import type { EventFormValues } from "../../calendar/core/eventForm/EventFormValues.ts";
import { getRepetitionFormValues } from "../../calendar/core/eventForm/repetitionFormValues.ts";
import { nora } from "./sample/people.ts";
import { SAMPLE_NOW } from "./sampleConfig.ts";

/** For tests: the form of an hour from `SAMPLE_NOW` on, to which nobody is invited yet. */
export function makeFormValues(values: Partial<EventFormValues> = {}): EventFormValues {
  // With only `start` given, the event ends an hour after that start, not after `SAMPLE_NOW`.
  const start = values.start ?? SAMPLE_NOW;
  return {
    name: "",
    description: "",
    descriptionHtml: "",
    location: "",
    locationHtml: "",
    start,
    end: start + HOUR,
    isAllDay: false,
    repeat: false,
    repetition: getRepetitionFormValues(start, null),
    attendees: [],
    optionalAttendees: [],
    subscribers: [],
    organizer: nora,
    resources: [],
    resourcesFilter: {},
    notifications: [],
    organizerLetToEditAnyMeeting: false,
    originalParticipantsCanEdit: false,
    participantsCanEdit: false,
    participantsCanInvite: true,
    othersCanView: true,
    availability: "busy",
    layerId: null,
    ignoreUsersEvents: false,
    considerOptionalAttendees: false,
    shouldCheckAvailability: true,
    addParlocamLink: false,
    addZoomLink: false,
    parlocamAllowExternal: true,
    ...values,
  };
}
