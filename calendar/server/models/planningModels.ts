import type { Availability } from "../../core/events/Availability.ts";
import type { EventMember, MemberGap, Room } from "../../core/events/EventData.ts";
import type { OfficeFields } from "../../core/offices/OfficeRecord.ts";
import type { RepetitionRule } from "../../core/repetition/convertRepetition.ts";
import type { LoadedEvents, LocalDate, LocalTime } from "./eventModels.ts";

/** The time that people and rooms are wanted for; the event itself doesn't make them busy. */
export interface WantedTime {
  start?: LocalTime | undefined;
  end?: LocalTime | undefined;
  repetition?: RepetitionRule | null | undefined;
  exceptEventId?: number | undefined;
  instanceStartTs?: LocalTime | undefined;
}

export interface AvailabilityAnswer {
  email: string;
  availability: Availability;
  /** Of rooms for a repeating event. */
  availableRepetitions?: number;
  dueDate?: string;
}

export interface Contact extends EventMember {
  contact_id?: number | string;
}

export interface LocationSuggestion {
  value: string;
  description: string;
  uri: string;
}

/** A time at which all can meet, with rooms where they were asked for. */
export interface SuggestedInterval {
  start: LocalTime;
  end: LocalTime;
  isPreferred?: boolean;
  places?: {
    officeId: number;
    officeName: string;
    start: LocalTime;
    end: LocalTime;
    hasMoreFreeResources: boolean;
    resources: (Room & { id: number })[];
  }[];
  options?: { start: LocalTime; end: LocalTime; dueDate?: string }[];
}

export interface RoomBooking {
  eventId?: number;
  reservationId?: number;
  start: LocalTime;
  end: LocalTime;
  layerId?: number;
  authorInfo?: EventMember;
}

export interface RoomSchedule {
  info: Room;
  events: RoomBooking[];
  /** When nobody may book it. */
  restrictions?: { start: LocalTime; end?: LocalTime; title?: string }[];
}

export interface OfficeSchedule {
  id: number;
  name: string;
  resources: RoomSchedule[];
}

export interface BriefEvent {
  id: number;
  /** Missing for a private one. */
  name?: string;
  organizer?: EventMember;
  attendees?: EventMember[];
  resources?: Room[];
}

interface WantedOffice {
  id: number;
  filter?: string;
  numberOfResources?: number;
  selectedResourceEmails: readonly string[];
}

interface Day {
  users: readonly string[];
  from: LocalDate;
  to: LocalDate;
}

/** People, rooms and times for an event that is being planned. */
export interface PlanningModels {
  "get-availabilities": {
    params: WantedTime & { emails: readonly string[]; isAllDay?: boolean };
    data: AvailabilityAnswer[];
  };
  "find-users-and-resources": {
    params: { loginOrEmails: string | readonly string[] };
    data: { users: EventMember[]; resources: Room[] };
  };
  "do-reserve-resources": {
    params: WantedTime & { reservationId: number; emails: readonly string[] };
    data: unknown;
  };
  "do-cancel-resources-reservation": { params: { reservationId: number }; data: unknown };
  "do-create-conference-call": {
    params: { phones: readonly string[]; duration: number };
    data: unknown;
  };
  "get-attendees": { params: { eventId: number }; data: { attendees: EventMember[] } };
  "get-optional-attendees": { params: { eventId: number }; data: { attendees: EventMember[] } };
  "get-zoom-plan-type": { params: { login: string }; data: number };
  "get-users-gaps": {
    params: Day;
    data: { userGaps: Partial<Record<string, { workMode?: string; gaps: MemberGap[] }>> };
  };
  "get-users-rooms-necessity": {
    params: Day;
    data: { users: Partial<Record<string, { isRoomNeeded: boolean }>> };
  };
  "persolith-telegram-accounts": {
    params: { login: string };
    data: { result: { telegram_accounts: { private: boolean; value_lower: string }[] }[] };
  };
  "suggest-contacts": {
    params: { q: string; user_type?: string; availability?: WantedTime };
    data: { contacts: Contact[] };
  };
  "find-favorite-contacts": { params: undefined; data: { contacts: Contact[] } };
  "polmirth-suggest-report": {
    params: {
      q: string;
      contact_id?: number | string | undefined;
      email?: string | undefined;
      user_type?: string | undefined;
    };
    data: unknown;
  };
  "get-locations": { params: { part: string }; data: LocationSuggestion[] };
  "find-available-resources": {
    params: WantedTime & { query: string; officeId?: number | null; filter?: string };
    data: { resources: Room[] };
  };
  "suggest-meeting-times": {
    params: {
      mode: "any-room" | "same-room";
      users: readonly string[];
      offices: readonly WantedOffice[];
      eventStart: LocalTime;
      eventEnd: LocalTime;
      searchStart?: LocalTime | null | undefined;
      searchBackward?: boolean;
      repetition?: RepetitionRule | null | undefined;
      ignoreUsersEvents?: boolean;
      numberOfOptions?: number;
      exceptEventId?: number | undefined;
      instanceStartTs?: LocalTime | undefined;
    };
    data: {
      intervals: SuggestedInterval[];
      nextSearchStart?: LocalTime;
      backwardSearchStart?: LocalTime;
    };
  };
  /** Its times have no seconds. */
  "suggest-meeting-resources": {
    params: {
      offices: readonly WantedOffice[];
      users: readonly string[];
      date: LocalDate;
      selectedStart: string;
      eventStart: string;
      eventEnd: string;
      repetition?: RepetitionRule | null | undefined;
      ignoreUsersEvents?: boolean;
      numberOfOptions?: number;
      exceptEventId?: number | undefined;
      instanceStartTs?: LocalTime | undefined;
    };
    data: { offices: OfficeSchedule[] };
  };
  "get-resources-schedule": {
    params: {
      officeId: number | readonly number[];
      email?: readonly string[];
      filter: readonly string[];
      date: LocalDate;
      bookableOnly?: boolean;
      exceptEventId?: number | undefined;
    };
    data: { intervals: { offices: OfficeSchedule[] }; events?: LoadedEvents };
  };
  "get-availability-intervals": {
    params: {
      emails: readonly string[];
      date: LocalDate;
      shape: "ids-only";
      exceptEventId?: number | undefined;
    };
    data: {
      email: string;
      intervals: { start: LocalTime; end: LocalTime; eventIds: number[] }[];
    }[];
  };
  "get-events-brief": {
    params: { eventIds: readonly number[]; forResource?: boolean };
    data: { events: BriefEvent[] };
  };
  "get-offices": {
    params: { includeOthers: boolean };
    data: { offices: Partial<OfficeFields>[] };
  };
  /** In milliseconds, by office. */
  "get-offices-tz-offsets": {
    params: { ts: number | string };
    data: { offices: Partial<Record<string, number>> };
  };
}
