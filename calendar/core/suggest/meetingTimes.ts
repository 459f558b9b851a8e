import type { EventId, Room } from "../events/EventData.ts";
import type { RepetitionRule } from "../repetition/convertRepetition.ts";

/** An office of the form's rows of rooms. */
export interface WantedOffice {
  id: number;
  filter: string;
  selectedResourceEmails: string[];
  numberOfResources: number;
}

/** All times here and in the answer are local texts with seconds. */
export interface MeetingTimesRequest {
  mode: "any-room" | "same-room";
  users: string[];
  offices: WantedOffice[];
  /** Where a further page begins. */
  searchStart?: string | undefined;
  searchBackward?: boolean | undefined;
  eventStart: string;
  eventEnd: string;
  repetition?: RepetitionRule | undefined;
  ignoreUsersEvents?: boolean | undefined;
  numberOfOptions: number;
  exceptEventId?: EventId | null | undefined;
  instanceStartTs?: string | undefined;
}

/** The free rooms of one office, and the time as its clocks show it. */
export interface SuggestedPlace {
  officeId: number;
  officeName: string;
  start: string;
  end: string;
  resources: (Room & { id: number })[];
  /** The server knows of more than it sent. */
  hasMoreFreeResources: boolean;
}

export interface SuggestedInterval {
  start: string;
  end: string;
  isPreferred?: boolean;
  /** For any room. */
  places?: SuggestedPlace[];
  /** For the same room. */
  options?: { start: string; end: string; dueDate?: string }[];
}

export interface MeetingTimes {
  intervals: SuggestedInterval[];
  nextSearchStart?: string | null;
  backwardSearchStart?: string | null;
}
