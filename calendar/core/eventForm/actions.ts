/*
 * Defines the actions by which the form of an event asks for people, rooms, availability and
 * reservations, and those that bring the answers back. Many checks come in pairs: the question
 * often carries nothing, and its partner ending in `Success` carries the availabilities. Both
 * groups share the prefix EVENT_FORM, but they are made by different helpers, so moving an action
 * from one to the other changes how it must be called.
 */
import type { Availability } from "../events/Availability.ts";
import type {
  AvailabilityEntry,
  AvailabilityRequest,
  WantedTime,
} from "../events/availabilityRequest.ts";
import type { EventId, EventMember, MemberGap, Room } from "../events/EventData.ts";
import type { RepetitionRule } from "../repetition/convertRepetition.ts";
import type { ResourceValidationConfig } from "../runtime/AppConfigValues.ts";
import { actions, emptyPayload, formActions, payload, type Resolvers } from "../store/actions.ts";
import type { Interval } from "../time/intervals.ts";

/** Absences and places of work, by login. */
export type UserGaps = Readonly<
  Record<string, { workMode?: "office" | "remote" | "mixed"; gaps: readonly MemberGap[] }>
>;

/**
 * `reserveResources` carries all of this, `cancelResourcesReservation` the number alone. Both must
 * therefore be given the same `reservationId`, or the cancellation names another reservation.
 */
export interface Reservation extends WantedTime {
  /** One number as long as a form is open. */
  reservationId: number;
  /** None frees the rooms. */
  emails: readonly string[];
}

/** Answered once the form has everybody. */
interface WholeList extends Partial<Resolvers> {
  /**
   * Required, while the resolvers beside it may be left out.
   */
  eventId: EventId;
}

/**
 * Shared by the searches for people and for rooms; they differ in what their resolvers get,
 * EventMember or Room.
 */
interface PeopleQuery {
  /**
   * One text or a list of them: whoever handles the action has to take both.
   */
  loginOrEmails: string | readonly string[];
}

/** Those of one form are first called with `{form}`. */
export const eventFormActions = {
  ...formActions("EVENT_FORM", {
    addResource: emptyPayload,
    changeOrganizer: payload<{ organizer: EventMember | null }>(),
    checkMembersAvailability: emptyPayload,
    checkMembersAvailabilitySuccess: payload<{
      /**
       * The question has no payload, so these entries are the first place in the pair where people
       * are named.
       */
      membersAvailability: readonly AvailabilityEntry[];
    }>(),
    checkAvailabilities: emptyPayload,
    checkAvailabilitiesSuccess: payload<{ availabilities: readonly AvailabilityEntry[] }>(),
    checkSomeMembersAvailability: payload<{ emails: readonly string[] }>(),
    checkOrganizerAvailability: emptyPayload,
    checkOrganizerAvailabilitySuccess: payload<{ email: string; availability: Availability }>(),
    checkResourcesSize: payload<{
      /**
       * Comes with the action, as the offices do, unlike in the checks whose payload is empty.
       */
      resourceValidationConfig: ResourceValidationConfig;
      moscowOffices: readonly number[];
    }>(),
    /** Without a request the form's own rooms and time are asked for. */
    checkResourcesAvailability: (request: Partial<AvailabilityRequest> = {}) => ({
      payload: request,
    }),
    checkResourcesAvailabilitySuccess: payload<{
      /**
       * Has the same shape whether the request named its own rooms and time or left them to the
       * form; the answer doesn't tell which it was.
       */
      resourcesAvailability: readonly AvailabilityEntry[];
    }>(),
    checkFavoriteContactsAvailability: emptyPayload,
    findUsers: payload<
      PeopleQuery & Partial<Resolvers<EventMember[]>> & { shouldCheckAvailability?: boolean }
    >(),
    setLocationUri: payload<{ uri?: string | undefined }>(),
    getAttendees: payload<WholeList>(),
    getOptionalAttendees: payload<WholeList>(),
    setZoomCreatorPlanType: payload<{ type: number | null }>(),
    resetAddZoomLink: emptyPayload,
    setGaps: payload<{ gaps: UserGaps; isMixedAsRemote: boolean; start: number }>(),
    setResourcesAutofit: payload<{ officeIds?: readonly number[]; status: string | null }>(),
    updateResourcesAutofit: emptyPayload,
    setSuggestedIntervals: payload<{ intervals: readonly Interval[] | null }>(),
    addOfficesForNewMembers: payload<{ oldMembers: readonly EventMember[] }>(),
  }),
  ...actions("EVENT_FORM", {
    checkFavoriteContactsAvailabilitySuccess: payload<{
      /**
       * The question belongs to one form, but this answer is in the group without `form`, so it
       * doesn't say which form asked.
       */
      availabilities: readonly AvailabilityEntry[];
    }>(),
    getRepetitionDescription: payload<
      Partial<Resolvers<string>> & {
        /**
         * Takes the rule as it is sent when an event is saved, not the form's
         * RepetitionFormValues: those have to be converted first.
         */
        repetitionParams: { repetition: RepetitionRule; start: number | string };
      }
    >(),
    findResources: payload<PeopleQuery & Partial<Resolvers<Room[]>>>(),
    reserveResources: payload<Reservation>(),
    cancelResourcesReservation: payload<Pick<Reservation, "reservationId">>(),
    createConferenceCall: payload<Partial<Resolvers> & { phones: string; duration: number }>(),
  }),
};
