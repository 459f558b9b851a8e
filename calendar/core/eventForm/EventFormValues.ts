import type { Availability } from "../events/Availability.ts";
import type {
  EventExtraData,
  EventId,
  EventMember,
  EventNotification,
  LayerId,
  ResourceSlot,
} from "../events/EventData.ts";
import type { RepetitionFormValues, RepetitionRule } from "../repetition/convertRepetition.ts";
import type { Interval } from "../time/intervals.ts";

/** What every form of an event edits: popup and page, new and existing, desktop and touch. */
export interface EventFormValues {
  /** A new event has none. */
  id?: EventId | null;
  /** Of a new event: by it a creation whose answer was lost is known again, whatever was typed since. */
  creationId?: string;
  externalId?: string | null;
  sequence?: number | null;
  /** The start of the edited occurrence. */
  instanceStartTs?: number | null;
  name: string;
  description: string;
  descriptionHtml: string;
  location: string;
  locationHtml: string;
  eventData?: EventExtraData | null;
  start: number;
  /** Of an all-day event: a time on its last day. */
  end: number;
  isAllDay: boolean;
  repeat: boolean;
  /** There while `repeat` is off, too: it comes back as it was. */
  repetition: RepetitionFormValues;
  attendees: readonly EventMember[];
  optionalAttendees: readonly EventMember[];
  totalAttendees?: number | null;
  totalOptionalAttendees?: number | null;
  subscribers: readonly EventMember[];
  organizer: EventMember | null;
  resources: readonly ResourceSlot[];
  /** What is typed to find a room, by office. */
  resourcesFilter: Readonly<Record<string, string>>;
  notifications: readonly EventNotification[];
  /** In all meetings of the organizer. */
  organizerLetToEditAnyMeeting: boolean;
  /** The event's own right, whatever the organizer allows in general. */
  originalParticipantsCanEdit: boolean;
  participantsCanEdit: boolean;
  participantsCanInvite: boolean;
  othersCanView: boolean;
  availability: Availability | null;
  layerId: LayerId | null;
  /** Two options of the search for a time. */
  ignoreUsersEvents: boolean;
  considerOptionalAttendees: boolean;
  shouldCheckAvailability: boolean;
  addParlocamLink: boolean;
  addZoomLink: boolean;
  parlocamAllowExternal: boolean;
  /** Rooms are booked by the server after saving. */
  isAutofitOn?: boolean;
  isAutofitEnabled?: boolean;
  /** The offices in which the server was looking for rooms before. */
  searchedOffices?: readonly number[];
  suggestedIntervals?: readonly Interval[] | null;
  /** Nothing while it is being asked for. */
  zoomCreatorPlanType?: number | null;
  /** The chat account of the other one of two. */
  oneToOneWithCurrentUserOpponentTelegramAccount?: string;
}

type FormOnly =
  | "creationId"
  | "resources"
  | "repeat"
  | "subscribers"
  | "resourcesFilter"
  | "searchedOffices"
  | "ignoreUsersEvents"
  | "considerOptionalAttendees"
  | "totalAttendees"
  | "totalOptionalAttendees"
  | "shouldCheckAvailability"
  | "organizerLetToEditAnyMeeting"
  | "originalParticipantsCanEdit";
type Converted = "organizer" | "attendees" | "optionalAttendees" | "repetition";

/** What is sent to save an event. */
export interface EventPayload extends Omit<EventFormValues, FormOnly | Converted> {
  /** An address, when the server may change the organizer. */
  organizer?: string;
  /** Only tells who the organizer is. */
  meta?: { organizer: string };
  /** Addresses of people and rooms. */
  attendees: string[];
  optionalAttendees: string[];
  repetition?: RepetitionRule;
}
