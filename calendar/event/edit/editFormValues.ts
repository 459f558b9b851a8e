/*
 * Builds the starting values of an edit form from an event record, the loaded layers and the
 * user's settings. Much is copied straight from the record; the rest depends on the user's rights,
 * on the default layer when the event has none, and on whether a room should be offered. Nothing
 * is written back to the record or the state.
 */
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { getRepetitionFormValues } from "../../core/eventForm/repetitionFormValues.ts";
import { turnLayerNotifications } from "../../core/eventForm/turnNotifications.ts";
import type { EventId, ResourceSlot } from "../../core/events/EventData.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { getDefaultLayer } from "../../core/layers/selectors.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { getRights, shouldCheckAvailability } from "../prompts/eventFormRights.ts";

/** What the form of an existing event begins with. */
export function getEditFormValues(
  event: EventRecord,
  /** By the page's address: a changed occurrence may be shown as one of its series. */
  eventId: EventId,
  state: Pick<CalendarState, "layers" | "settings">,
): EventFormValues {
  const { settings } = state;
  // May be missing; an event without a layer then starts with no layer id and an empty list to
  // turn into notifications.
  const defaultLayer = getDefaultLayer(state);
  const rights = getRights(event);
  // Worked out once, because the slots also decide the keys of resourcesFilter: an offered slot
  // brings an empty filter for its office, and rooms of one office share a key.
  const resources = getRooms(event, settings.currentOfficeId);
  // The user's setting counts only while the event has no organizer; otherwise the event's own
  // flag decides. The result also switches participantsCanEdit on, which is why
  // originalParticipantsCanEdit keeps the record's value beside it.
  const organizerLetToEditAnyMeeting =
    (!event.organizer && settings.letParticipantsEdit) || event.organizerLetToEditAnyMeeting;
  return {
    id: eventId,
    externalId: event.externalId,
    sequence: event.sequence,
    instanceStartTs: event.instanceStartTs,
    name: event.name,
    description: event.description,
    descriptionHtml: event.descriptionHtml,
    location: event.location,
    locationHtml: event.locationHtml,
    eventData: event.data,
    start: event.start,
    end: event.presentationEnd,
    isAllDay: event.isAllDay,
    repeat: event.isSeries,
    repetition: getRepetitionFormValues(event.start, event.repetition),
    attendees: Object.values(event.attendees),
    optionalAttendees: Object.values(event.optionalAttendees),
    totalAttendees: event.totalAttendees,
    totalOptionalAttendees: event.totalOptionalAttendees,
    subscribers: event.subscribers,
    organizer: event.organizer,
    resources,
    resourcesFilter: Object.fromEntries(resources.map(({ officeId }) => [String(officeId), ""])),
    notifications: event.layerId
      ? event.notifications
      : turnLayerNotifications(defaultLayer?.notifications ?? [], event.isAllDay).to,
    organizerLetToEditAnyMeeting,
    originalParticipantsCanEdit: event.participantsCanEdit,
    participantsCanEdit: event.participantsCanEdit || organizerLetToEditAnyMeeting,
    participantsCanInvite: event.participantsCanInvite,
    othersCanView: event.othersCanView,
    availability: rights.canAttach ? "busy" : event.availability,
    layerId: event.layerId ?? defaultLayer?.id ?? null,
    ignoreUsersEvents: false,
    considerOptionalAttendees: false,
    shouldCheckAvailability: shouldCheckAvailability(rights),
    addParlocamLink: false,
    addZoomLink: false,
    parlocamAllowExternal: settings.parlocam_allowExternal,
  };
}

/** Whoever may invite to a meeting without a place is offered a room near by. */
function getRooms(
  { resources, location, actions }: EventRecord,
  officeId: number,
): readonly ResourceSlot[] {
  // All five conditions must hold. A typed place or a single booked room is enough to stop the
  // offer, and so is a touch device.
  const isOffered =
    AppConfig.domainConfig.enableEventResourcesField &&
    !Environment.isTouch &&
    actions.invite &&
    !location &&
    resources.length === 0;
  // The offer is a slot with an office but a null resource, so code that reads the slots has to
  // expect one without a room.
  return isOffered ? [{ officeId, resource: null }] : resources;
}
