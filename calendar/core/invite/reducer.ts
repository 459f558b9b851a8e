/*
 * Keeps the state of the rooms page: its filters, the chosen office and day, and the rooms loaded
 * so far. Each case returns only the branches it changes, and rebuilds those from the old ones so
 * that their other fields survive. A loaded schedule is split in three: floors are stored by
 * office, intervals and restrictions by date.
 */
import { now } from "../dates/dates.ts";
import { buildRestrictions, getRoomIntervals } from "../rooms/roomRows.ts";
import type { ActionOf } from "../store/actions.ts";
import { createMergeReducer } from "../store/createReducer.ts";
import { inviteActions } from "./actions.ts";
import { groupRoomsByFloor } from "./groupRoomsByFloor.ts";
import type { InviteState } from "./state.ts";

/**
 * A function, so that now() is read when the reducer is made and not when the module loads.
 */
const inviteInitialState = (): InviteState => ({
  filter: {
    voice_conferencing: false,
    video: false,
    lcd_panel: false,
    marker_board: false,
    projector: false,
    small: false,
    medium: false,
    large: false,
  },
  onSiteFilter: { floors: [] },
  interface: { officeId: 1, isLoading: false, showDate: now() },
  resources: { offices: {}, intervals: {}, restrictions: {} },
});

/** Made with the store: the present moment is known only once the dates are set. */
export const inviteReducer = () =>
  createMergeReducer<InviteState, ActionOf<typeof inviteActions>>(inviteInitialState(), {
    // The payload may hold a few fields only; the others keep their values.
    [inviteActions.updateFilter.type]: ({ filter }, { payload }) => ({
      filter: { ...filter, ...payload },
    }),
    // Unlike the filter above, the floors are replaced as a whole.
    [inviteActions.updateOnSiteFilter.type]: (_, { payload }) => ({ onSiteFilter: payload }),
    [inviteActions.setShowDate.type]: (state, { payload: { showDate } }) => ({
      interface: { ...state.interface, showDate },
    }),
    // Loading is set in the same step as the office, so the new office is not shown as loaded
    // before its request starts.
    [inviteActions.changeOffice.type]: (state, { payload: { officeId } }) => ({
      interface: { ...state.interface, officeId, isLoading: true },
      // Each office has floors of its own.
      onSiteFilter: { floors: [] },
    }),
    [inviteActions.getResourcesSchedule.type]: (state) => ({
      interface: { ...state.interface, isLoading: true },
    }),
    // The only case that ends the loading: the success below leaves the flag alone.
    [inviteActions.getResourcesScheduleDone.type]: (state) => ({
      interface: { ...state.interface, isLoading: false },
    }),

    /** Days and offices stay: whoever comes back to one sees its rooms while they load anew. */
    [inviteActions.getResourcesScheduleSuccess.type]: ({ resources }, { payload }) => {
      // The office and date come from the answer, not from the interface, which may have moved on
      // to others meanwhile.
      const { date, officeId, resources: rooms } = payload;
      const { offices, intervals, restrictions } = resources;
      const floors = groupRoomsByFloor(rooms.map(({ info }) => info));
      // Offices share a date, so its earlier entries are spread first: a second office adds its
      // rooms to that day, and a repeated load overwrites the same keys. The floors of an office
      // are replaced whole, so a room that is gone leaves the list.
      return {
        resources: {
          offices: { ...offices, [officeId]: { floors } },
          intervals: {
            ...intervals,
            [date]: { ...intervals[date], ...getRoomIntervals(rooms, date) },
          },
          restrictions: {
            ...restrictions,
            [date]: { ...restrictions[date], ...buildRestrictions(rooms, date) },
          },
        },
      };
    },
  });
