/*
 * Turns an event record into the values that the preview's read-only form shows. Most of them pass
 * under their own name; the rest change their name or shape on the way. Both unions together make
 * up the type of the result, so a key that stands in neither of them doesn't compile.
 */
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { getRepetitionFormValues } from "../../core/eventForm/repetitionFormValues.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";

type Copied =
  | "id"
  | "totalAttendees"
  | "totalOptionalAttendees"
  | "description"
  | "descriptionHtml"
  | "start"
  | "isAllDay"
  | "layerId"
  | "name"
  | "notifications"
  | "organizer"
  | "othersCanView"
  | "availability"
  | "location"
  | "locationHtml"
  | "resources";

/**
 * These aren't plain copies: `eventData` comes from `data`, `repeat` from `isSeries`, and
 * `shouldCheckAvailability` is false for every event.
 */
type Converted =
  | "end"
  | "attendees"
  | "optionalAttendees"
  | "eventData"
  | "repeat"
  | "repetition"
  | "shouldCheckAvailability";

/** What the form's read-only fields show of an event. */
export type PreviewValues = Pick<EventFormValues, Copied | Converted>;

/**
 * `end` is taken from `presentationEnd`, not from the record's own `end`. The attendees' tables
 * become lists of their values: the keys are lost, and an empty table gives an empty list.
 */
export const getEventPreviewFormValues = (event: EventRecord): PreviewValues => ({
  id: event.id,
  totalAttendees: event.totalAttendees,
  totalOptionalAttendees: event.totalOptionalAttendees,
  description: event.description,
  descriptionHtml: event.descriptionHtml,
  start: event.start,
  isAllDay: event.isAllDay,
  layerId: event.layerId,
  name: event.name,
  notifications: event.notifications,
  organizer: event.organizer,
  othersCanView: event.othersCanView,
  availability: event.availability,
  location: event.location,
  locationHtml: event.locationHtml,
  resources: event.resources,
  end: event.presentationEnd,
  attendees: Object.values(event.attendees),
  optionalAttendees: Object.values(event.optionalAttendees),
  eventData: event.data,
  repeat: event.isSeries,
  repetition: getRepetitionFormValues(event.start, event.repetition),
  shouldCheckAvailability: false,
});
