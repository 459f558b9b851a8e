/*
 * Derives the list of schedule days from the store. The path decides whose events are read, the
 * range decides how many days there are, and each day takes its own buckets from the event
 * indexes. Two layers of memoizing work together: the list is rebuilt when an input changes, and
 * within it the days with unchanged arguments are reused.
 */
import { Map as ImmutableMap } from "immutable";
import { createSelector, weakMapMemoize } from "reselect";
import { getCurrentDate } from "../clock/selectors.ts";
import { add, daysBetween, startOf } from "../dates/dates.ts";
import type { EventRecord } from "../events/EventRecord.ts";
import { getOwnerIndex } from "../events/selectors.ts";
import { toPerson } from "../grid/gridPerson.ts";
import { filterByToggledLayers, getLayersById } from "../layers/selectors.ts";
import type { LayersState } from "../layers/state.ts";
import { matchPath } from "../router/matchPath.ts";
import { getPathname } from "../router/selectors.ts";
import type { CalendarState } from "../store/state.ts";
import { type DayBucket, getDayBucket } from "../time/TimeIndex.ts";
import { SCHEDULE_ROUTE } from "./actions.ts";

type SchedulePart = Pick<CalendarState, "schedule">;
type RouterPart = Pick<CalendarState, "router">;
type DaysPart = RouterPart & SchedulePart & Pick<CalendarState, "datetime" | "events" | "layers">;

export const getScheduleRange = ({ schedule }: SchedulePart) => schedule.range;
export const getScheduleShowDate = ({ schedule }: SchedulePart) => schedule.showDate;
export const isScheduleInitialLoading = ({ schedule }: SchedulePart) => schedule.initialLoading;
export const getScheduleUserInfo = ({ schedule }: SchedulePart) => schedule.userInfo;

/** Whose schedule is shown; nobody when it is the user's own. */
export const getSchedulePerson = createSelector([getPathname], (pathname) => {
  // "/schedule/ann" gives "ann"; plain "/schedule" has no login, which leads to null below.
  const login = matchPath(pathname, `${SCHEDULE_ROUTE}/:login`)?.params.login;
  return login ? toPerson(login) : null;
});

/**
 * Relies on null, not undefined, standing for the user's own schedule.
 */
export const isOwnSchedule = (state: RouterPart) => getSchedulePerson(state) === null;

export interface ScheduleDay {
  /**
   * The day's first moment.
   */
  readonly start: number;
  /** Both in the order of their starts. */
  readonly common: readonly EventRecord[];
  readonly allDay: readonly EventRecord[];
  /**
   * Passed to the day as a flag and not as the current date: when today moves on, this argument
   * changes just for the day that was today and the one that becomes it.
   */
  readonly isToday: boolean;
}

/** A day stays the same object while its events, the layers and today are: so one change draws one day. */
const makeDay = weakMapMemoize(
  (
    common: DayBucket<EventRecord>,
    allDay: DayBucket<EventRecord>,
    layers: LayersState["byId"],
    start: number,
    isToday: boolean,
  ): ScheduleDay => {
    // The spread makes a new array, so sorting leaves the order of the shared bucket alone.
    const list = (events: DayBucket<EventRecord>) =>
      filterByToggledLayers(
        layers,
        [...events.values()].sort((one, other) => one.start - other.start),
      );
    return { start, common: list(common), allDay: list(allDay), isToday };
  },
);

/** Of another person all is shown. */
const ALL_LAYERS: LayersState["byId"] = ImmutableMap();

/**
 * Takes the two bounds apart from the range, so that a change of its loading flags doesn't rebuild
 * the list. For the user's own schedule the login is undefined, and the index is then asked for
 * without an owner.
 */
export const getScheduleDays = createSelector(
  [
    (state: DaysPart) => getScheduleRange(state).start,
    (state: DaysPart) => getScheduleRange(state).end,
    (state: DaysPart) => getOwnerIndex(state, "common", getSchedulePerson(state)?.login),
    (state: DaysPart) => getOwnerIndex(state, "allday", getSchedulePerson(state)?.login),
    (state: DaysPart) => (isOwnSchedule(state) ? getLayersById(state) : ALL_LAYERS),
    getCurrentDate,
  ],
  (start, end, common, allDay, layers, today): ScheduleDay[] =>
    Array.from({ length: daysBetween(start, end) }, (_, index) => {
      // From 2 March to 9 March there are seven indexes, 0 to 6, and the last gives 8 March: the
      // end itself isn't listed. The result also serves as the key of the bucket and is compared
      // with today by number, so it must be a day's first moment.
      const day = add(startOf(start, "day"), index, "day");
      return makeDay(
        getDayBucket(common, day),
        getDayBucket(allDay, day),
        layers,
        day,
        day === today,
      );
    }),
);

/** An event of several days counts once for each. */
export const getScheduleEventsCount = createSelector([getScheduleDays], (days) =>
  days.reduce((count, { common, allDay }) => count + common.length + allDay.length, 0),
);
