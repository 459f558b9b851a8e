import type { UserGaps } from "../../core/eventForm/actions.ts";
import type { RoomsNecessity } from "../../core/eventForm/roomRows.ts";
import type {
  AvailabilityEntry,
  AvailabilityRequest,
  WantedTime,
} from "../../core/events/availabilityRequest.ts";
import type { EventId, EventMember, Room } from "../../core/events/EventData.ts";
import type { OfficeFields } from "../../core/offices/OfficeRecord.ts";
import type { RepetitionRule } from "../../core/repetition/convertRepetition.ts";
import type { MemberIntervals, OfficeSchedule } from "../../core/rooms/schedules.ts";
import type { Contact } from "../../core/suggest/Contact.ts";
import type { MeetingTimes, MeetingTimesRequest } from "../../core/suggest/meetingTimes.ts";
import type { AvailabilityIntervalsRequest, EventBrief } from "../../core/timeline/actions.ts";
import type { LoadedEvents, LocalDate, LocalTime } from "./eventModels.ts";

/** A place that the typed text may mean. */
export interface LocationSuggestion {
  value: string;
  description: string;
  /** Its bookmark in the maps application. */
  uri?: string;
}

/** Local texts of the form's own start and end. */
interface MembersTime {
  users: readonly string[];
  from: LocalTime;
  to: LocalTime;
}

/** People, rooms and times for an event that is being planned. */
export interface PlanningModels {
  /** Addresses that the server doesn't know have no entry. */
  "get-availabilities": { params: AvailabilityRequest; data: AvailabilityEntry[] };
  /** The list may be one text, joined by commas; unknown entries are left out. */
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
    params: { phones: string; duration: number };
    data: unknown;
  };
  "get-attendees": { params: { eventId: EventId }; data: { attendees: EventMember[] } };
  "get-optional-attendees": { params: { eventId: EventId }; data: { attendees: EventMember[] } };
  "get-zoom-plan-type": { params: { login: string | null }; data: number };
  /** Both by login; whom they lack has no absences, and needs a room. */
  "get-users-gaps": {
    params: MembersTime;
    data: { userGaps: UserGaps };
  };
  "get-users-rooms-necessity": {
    params: MembersTime;
    data: { users: RoomsNecessity };
  };
  "persolith-telegram-accounts": {
    params: { login: string };
    data: { result: { telegram_accounts: { private: boolean; value_lower: string }[] }[] };
  };
  "suggest-contacts": {
    params: { q: string; user_type?: string | undefined; availability?: WantedTime | undefined };
    data: { contacts: Contact[] };
  };
  "find-favorite-contacts": { params: Record<string, never>; data: { contacts: Contact[] } };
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
  /** Only free ones. The filter is made of the keys of `ROOM_FILTERS`, joined by commas. */
  "find-available-resources": {
    params: WantedTime & {
      query: string;
      officeId?: number | null | undefined;
      filter?: string | undefined;
    };
    data: { resources: Room[] };
  };
  "suggest-meeting-times": { params: MeetingTimesRequest; data: MeetingTimes };
  /** Its times have no seconds. */
  "suggest-meeting-resources": {
    params: {
      offices: readonly { id: number; filter: string; selectedResourceEmails: readonly string[] }[];
      users: readonly string[];
      date: LocalDate;
      selectedStart: string;
      eventStart: string;
      eventEnd: string;
      repetition?: RepetitionRule | undefined;
      ignoreUsersEvents?: boolean;
      numberOfOptions: number;
      exceptEventId?: EventId | null | undefined;
      instanceStartTs?: LocalTime | undefined;
    };
    data: { offices: OfficeSchedule[] };
  };
  /** The filters stand in the order of the offices. */
  "get-resources-schedule": {
    params: {
      officeId: number | readonly number[];
      email?: readonly string[] | undefined;
      filter?: readonly string[] | undefined;
      date: LocalDate;
      /** Of the invitation page, which gets the user's events of the day, too. */
      bookableOnly?: boolean | undefined;
      exceptEventId?: EventId | null | undefined;
    };
    data: { intervals: { offices: OfficeSchedule[] }; events?: LoadedEvents };
  };
  "get-availability-intervals": { params: AvailabilityIntervalsRequest; data: MemberIntervals[] };
  "get-events-brief": {
    params: { eventIds: readonly number[]; forResource?: boolean };
    data: { events: EventBrief[] };
  };
  "get-offices": {
    params: { includeOthers: boolean };
    data: { offices: (Partial<OfficeFields> & { id: number })[] };
  };
  /** In milliseconds, by office. */
  "get-offices-tz-offsets": {
    params: { ts: number | string };
    data: { offices: Record<string, number> };
  };
}
