import type { Availability } from "../../../calendar/core/events/Availability.ts";
import type { Decision } from "../../../calendar/core/events/Decision.ts";
import type { EventExtraData, EventNotification } from "../../../calendar/core/events/EventData.ts";
import type { Series } from "./occurrences.ts";

/** By address. */
export type Answers = Record<string, Decision>;

/** An event, a series or a changed occurrence of one, as the server keeps it for everybody. */
export interface KeptEvent extends Series {
  id: number;
  /** A series and its changed occurrences have the same. */
  externalId: string;
  sequence: number;
  name: string;
  description: string;
  location: string;
  conferenceUrl: string;
  isAllDay: boolean;
  /** Of a changed occurrence: the start that its series gives it. */
  instanceStart: number | null;
  /** An address; events of feeds have none. */
  organizer: string | null;
  attendees: Answers;
  optionalAttendees: Answers;
  /** Their addresses. */
  rooms: string[];
  /** Calendars of the sample's owner that show it. */
  layerIds: number[];
  availability: Availability;
  notifications: EventNotification[];
  othersCanView: boolean;
  participantsCanInvite: boolean;
  participantsCanEdit: boolean;
  repetitionNeedsConfirmation: boolean;
  data: EventExtraData | null;
}
