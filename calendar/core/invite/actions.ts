/*
 * Names the routes and makes the actions of the page that shows an office's rooms. Loading has
 * separate actions for its start, its result and its end.
 */
import type { ResourceSchedule } from "../rooms/schedules.ts";
import { actions, emptyPayload, payload } from "../store/actions.ts";
import type { RoomFilter } from "./state.ts";

/** The page of an office's rooms, and the create-event popup over it. */
export const inviteRoutes = { INVITE: "/invite", CREATE: "/invite/create" } as const;

export const inviteActions = actions("INVITE", {
  setShowDate: payload<{ showDate: number }>(),
  changeOffice: payload<{ officeId: number }>(),
  updateFilter: payload<Partial<RoomFilter>>(),
  updateOnSiteFilter: payload<{ floors: readonly string[] }>(),
  getResourcesSchedule: emptyPayload,
  getResourcesScheduleDone: emptyPayload,
  getResourcesScheduleSuccess: payload<{
    /**
     * The intervals and restrictions are stored under this very number.
     */
    date: number;
    /**
     * The rooms are stored under this office, whichever one is chosen when they arrive.
     */
    officeId: number;
    resources: readonly ResourceSchedule[];
  }>(),
});
