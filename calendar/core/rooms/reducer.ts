/*
 * Holds the room finder's state: the shown day, three lists of rooms, the members' rows, the
 * closed times and the flags. Cases return just the fields they change, and the server's answers
 * are turned into timeline rows for the day in showDate. New rows do not renew freeIntervals:
 * calculateFreeIntervals has to be dispatched after the rows are in.
 */
import { now, startOf } from "../dates/dates.ts";
import type { ActionOf } from "../store/actions.ts";
import { createMergeReducer } from "../store/createReducer.ts";
import { Localizer } from "../texts/Localizer.ts";
import { ferrowActions } from "./actions.ts";
import { findFreeIntervals } from "./freeIntervals.ts";
import { readLocalFlag } from "./localFlags.ts";
import { buildOfficeRoomLists, buildRestrictions } from "./roomRows.ts";
import type { OfficeRoomList, OfficeSchedule } from "./schedules.ts";
import type { FerrowState } from "./state.ts";

/**
 * Runs again on a reset, so the day becomes the present moment and both flags come from local
 * storage, not from the state that is being left.
 */
const ferrowInitialState = (): FerrowState => ({
  bookingOffer: null,
  showAllResources: false,
  allResources: [],
  recommendedResources: [],
  onlySelectedResources: [],
  hasNoRecommendation: false,
  freeIntervals: [],
  restrictions: {},
  membersResources: [],
  isLoading: false,
  showDate: now(),
  resourceEmail: "",
  showOnlyMembers: readLocalFlag("showOnlyMembers"),
  showOnlyResources: readLocalFlag("showOnlyResources"),
});

const getAllRooms = (offices: readonly OfficeSchedule[]) =>
  offices.flatMap(({ resources }) => resources);

/**
 * The rows and titles stay, so the timeline keeps its shape while the busy times are gone.
 */
const dropIntervals = (lists: readonly OfficeRoomList[]): OfficeRoomList[] =>
  lists.map((list) => ({
    ...list,
    resources: list.resources.map((room) => ({ ...room, intervals: [] })),
  }));

const getTitle = (office: { name: string }) => Localizer.get("event", "resourcesInOffice", office);
const getRecommendationsTitle = (office: { name: string }) =>
  Localizer.get("event", "recommendationsInOffice", office);

/** Made with the store: the present moment is known only once the dates are set. */
export const ferrowReducer = () =>
  createMergeReducer<FerrowState, ActionOf<typeof ferrowActions>>(ferrowInitialState(), {
    // Cut to the day's start, because findFreeIntervals counts one day onward from showDate.
    [ferrowActions.setShowDate.type]: (_, { payload }) => ({
      showDate: startOf(payload.showDate, "day"),
    }),
    // This payload and the next three have the names of state fields, so they serve as the change
    // themselves.
    [ferrowActions.setResourceEmail.type]: (_, { payload }) => payload,
    [ferrowActions.setShowOnlyMembers.type]: (_, { payload }) => payload,
    [ferrowActions.setShowOnlyResources.type]: (_, { payload }) => payload,
    [ferrowActions.switchShowAllResources.type]: (_, { payload }) => payload,
    // An earlier "no recommendation" must not stand while new rooms are loading.
    [ferrowActions.getResourcesStart.type]: () => ({ isLoading: true, hasNoRecommendation: false }),
    [ferrowActions.getResourcesDone.type]: () => ({ isLoading: false }),

    [ferrowActions.getAllResourcesSuccess.type]: ({ showDate }, { payload }) => {
      const { offices = [] } = payload.intervals;
      // Rooms that can't be booked get no row here. The restrictions below are still built from
      // the unfiltered offices, so those rooms keep their entries there.
      const bookable = offices.map((office) => ({
        ...office,
        resources: office.resources.filter(({ info }) => info.canBook),
      }));
      return {
        restrictions: buildRestrictions(getAllRooms(offices), showDate),
        allResources: buildOfficeRoomLists(bookable, payload.event, showDate, getTitle),
      };
    },

    [ferrowActions.getRecommendedResourcesSuccess.type]: ({ showDate }, { payload }) => {
      const { offices, event } = payload;
      // One office id for each room row of the event; an office may occur more than once.
      const rows = event.resources.map(({ officeId }) => officeId);
      // Offices follow the last row that names them: with rows 7, 3, 7 office 3 has index 1 and
      // office 7 has index 2, so 3 comes first. An office in no row gets -1 and goes to the front.
      // The copy is needed because sort changes its array and the payload is read-only.
      const sorted = [...offices].sort(
        (one, other) => rows.lastIndexOf(one.id) - rows.lastIndexOf(other.id),
      );
      // An event without room rows asked for nothing, so an empty answer is then no missing
      // recommendation.
      return {
        restrictions: {},
        hasNoRecommendation: rows.length > 0 && getAllRooms(offices).length === 0,
        recommendedResources: buildOfficeRoomLists(
          sorted,
          event,
          showDate,
          getRecommendationsTitle,
        ),
      };
    },

    [ferrowActions.getOnlySelectedResourcesSuccess.type]: ({ showDate }, { payload }) => {
      const { intervals, event } = payload;
      // When no room is chosen the payload is empty, and both the restrictions and the list are
      // cleared.
      const offices = intervals?.offices ?? [];
      return {
        restrictions: buildRestrictions(getAllRooms(offices), showDate),
        onlySelectedResources: event
          ? buildOfficeRoomLists(offices, event, showDate, getTitle)
          : [],
      };
    },

    /** The server knows nothing of people from outside: their rows stay empty. */
    [ferrowActions.getMembersResourcesSuccess.type]: (_, { payload }) => ({
      membersResources: payload.members.map((member) => ({
        ...member,
        canBook: true,
        intervals: payload.intervals[member.email] ?? [],
      })),
    }),

    [ferrowActions.dropMembersResourcesIntervals.type]: ({ membersResources }) => ({
      membersResources: membersResources.map((member) => ({ ...member, intervals: [] })),
    }),
    [ferrowActions.dropResourcesIntervals.type]: (state) => ({
      allResources: dropIntervals(state.allResources),
      recommendedResources: dropIntervals(state.recommendedResources),
      onlySelectedResources: dropIntervals(state.onlySelectedResources),
    }),
    [ferrowActions.resetFerrowState.type]: ferrowInitialState,
    // Works on the rows as they are now: a row whose intervals were dropped counts as free for the
    // whole day.
    [ferrowActions.calculateFreeIntervals.type]: (state) => ({
      freeIntervals: findFreeIntervals(state),
    }),
  });
