import type { RepetitionRule } from "../repetition/convertRepetition.ts";
import type { Availability } from "./Availability.ts";
import type { Decision } from "./Decision.ts";

/** The server's are numbers. */
export type EventId = number | "draft" | "preview";
/** A number from the server, digits from an address or a key: compare them as text. */
export type LayerId = number | string;

/** Why somebody is away, or where he works. */
export interface MemberGap {
  type?: string;
  color?: string;
  caption?: string;
  workMode?: string;
  startTs?: number;
  endTs?: number;
  isAllDay?: boolean;
}

/** A person of an event; the address is who it is. */
export interface EventMember {
  email: string;
  login?: string;
  name?: string;
  decision?: Decision;
  availability?: Availability | undefined;
  officeId?: number | null;
  gap?: MemberGap | null;
}

/** A meeting room, as the directory, the search and the schedules tell of it. */
export interface Room {
  email: string;
  name?: string;
  officeId?: number;
  officeName?: string;
  cityName?: string;
  floor?: number | null;
  group?: string | null;
  seats?: number;
  canBook?: boolean;
  canAdmin?: boolean;
  /** Why it can't be booked. */
  protection?: string;
  mapUrl?: string;
  /** Of the room's office, in milliseconds. */
  tzOffset?: number | null;
  availability?: Availability | undefined;
  /** The last day on which it is free for a repeating event. */
  dueDate?: string | undefined;
  availableRepetitions?: number | undefined;
  repetitionUnacceptable?: boolean;
  /** Whether it suits the number of people. */
  error?: "empty" | "small" | "large" | null;
}

/** A row of rooms: its office, and the room once one is chosen. */
export interface ResourceSlot {
  officeId: number | null;
  resource: Room | null;
}

/** A reminder of an event. */
export interface EventNotification {
  channel: "email" | "sms" | "qorb" | "display";
  /** Minutes with a sign, as text: "-15m" is a quarter of an hour before the start. */
  offset: string;
  /** Added but not yet confirmed; in forms only. */
  isNew?: boolean;
}

/** What the user may do with an event. */
export type EventActions = Partial<
  Record<
    | "accept"
    | "reject"
    | "edit"
    | "delete"
    | "invite"
    | "move"
    | "attach"
    | "detach"
    | "changeOrganizer",
    boolean
  >
>;

/** What the server keeps beside the event for its services. */
export interface EventExtraData {
  hasParlocamLink?: boolean;
  location?: { uri: string };
  [key: string]: unknown;
}

/** The fields of an event that its record takes as they are. */
export interface EventFields {
  id: EventId | null;
  /** One for all occurrences of a series, and for all copies of them. */
  externalId: string | null;
  /** The server's number of the revision. */
  sequence: number | null;
  name: string;
  conferenceUrl: string;
  description: string;
  descriptionHtml: string;
  location: string;
  locationHtml: string;
  layerId: LayerId | null;
  availability: Availability | null;
  actions: EventActions;
  /** By address. */
  attendees: Readonly<Record<string, EventMember>>;
  optionalAttendees: Readonly<Record<string, EventMember>>;
  /** How many they are, where the server cut its lists short. */
  totalAttendees: number | null;
  totalOptionalAttendees: number | null;
  notifications: readonly EventNotification[];
  resources: readonly ResourceSlot[];
  subscribers: readonly EventMember[];
  isAllDay: boolean;
  isDraft: boolean;
  isDragging: boolean;
  isPreview: boolean;
  /** Only times are known; the rest comes when the event is opened. */
  isInterval: boolean;
  previewOriginalUuid: string | null;
  previewOriginalType: EventType | null;
  /** A change is on its way to the server. */
  isInProgress: boolean;
  /** An occurrence that was changed apart from its series. */
  isRecurrence: boolean;
  participantsCanInvite: boolean;
  participantsCanEdit: boolean;
  canAdminAllResources: boolean;
  organizerLetToEditAnyMeeting: boolean;
  othersCanView: boolean;
  repetitionNeedsConfirmation: boolean;
  organizer: EventMember | null;
  decision: Decision | null;
  repetition: RepetitionRule | null;
  data: EventExtraData | null;
  attributes: unknown;
  hovered: boolean;
  activated: boolean;
  /** The login of the person whose calendar shows this copy. */
  ownerId: string | null;
  hidden: boolean;
}

export type EventType = "common" | "allday";

type Moment = number | string | null;

/** An event as the server sends it, as a form makes it or as a record gives itself away. */
export interface EventData extends Partial<EventFields> {
  start?: Moment;
  end?: Moment;
  instanceStartTs?: Moment;
  /** Read where `start` and `end` are missing. */
  startTs?: Moment;
  endTs?: Moment;
}
