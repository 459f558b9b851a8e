/*
 * Makes the actions that move the room finder's data. The reducer has no case for the bare
 * requests such as getAllResources; it answers setShowDate, the setters, the start and end of
 * loading, the Success answers, the drops and the reset. The Success answers about rooms bring the
 * event's form values along, because the reducer sees only its own state and needs the event to
 * build the rows.
 */
import type { EventFormValues } from "../eventForm/EventFormValues.ts";
import type { EventMember } from "../events/EventData.ts";
import { action, actions, emptyPayload, formActions, payload } from "../store/actions.ts";
import type { BusyInterval, OfficeSchedule } from "./schedules.ts";

interface Schedules {
  /**
   * Missing offices count as an empty list in the reducer.
   */
  intervals: { offices?: readonly OfficeSchedule[] };
  event: EventFormValues;
}

/** The finder of meeting rooms beside the event form. Those of one form are first called with `{form}`. */
export const ferrowActions = {
  ...formActions("Ferrow", {
    setShowDate: payload<{ showDate: number }>(),
    getResources: emptyPayload,
    getAllResources: emptyPayload,
    getRecommendedResources: emptyPayload,
    getOnlySelectedResources: emptyPayload,
    getMembersResources: emptyPayload,
  }),
  ...actions("Ferrow", {
    calculateFreeIntervals: emptyPayload,
    setResourceEmail: payload<{ resourceEmail: string }>(),
    setShowOnlyMembers: payload<{ showOnlyMembers: boolean }>(),
    setShowOnlyResources: payload<{ showOnlyResources: boolean }>(),
    dropMembersResourcesIntervals: emptyPayload,
    dropResourcesIntervals: emptyPayload,
    getResourcesStart: emptyPayload,
    getResourcesDone: emptyPayload,
    getAllResourcesSuccess: payload<Schedules>(),
    getRecommendedResourcesSuccess: payload<{
      offices: readonly OfficeSchedule[];
      /**
       * Its rooms give the order of the offices, and tell whether a recommendation was wanted at
       * all.
       */
      event: EventFormValues;
    }>(),
    /** With nothing when no room is chosen. */
    getOnlySelectedResourcesSuccess: (schedules: Partial<Schedules> = {}) => ({
      payload: schedules,
    }),
    getMembersResourcesSuccess: payload<{
      members: readonly EventMember[];
      /**
       * By the member's email; a member without a key gets a row with no busy times.
       */
      intervals: Readonly<Record<string, readonly BusyInterval[]>>;
    }>(),
  }),
  resetFerrowState: action("Ferrow/RESET_STATE", emptyPayload),
  switchShowAllResources: action(
    "Ferrow/SWITCH-SHOW-ALL-RESOURCES",
    payload<{ showAllResources: boolean }>(),
  ),
};
