import { createSelector } from "reselect";
import { getWeekStart, now } from "../dates/dates.ts";
import { matchPath } from "../router/matchPath.ts";
import { getPathname } from "../router/selectors.ts";
import type { CalendarState } from "../store/state.ts";
import { findGridPerson } from "./gridPerson.ts";
import { getRange } from "./gridRange.ts";

type RoutedState = Pick<CalendarState, "router">;
type State = Pick<CalendarState, "grid">;

export const getGrid = ({ grid }: State) => grid;
export const getGridUserInfo = ({ grid }: State) => grid.userInfo;

/** Whose grid is shown; nobody when it is the user's own. */
export const getGridPerson = createSelector([getPathname], findGridPerson);

export const getPersonPagePerson = createSelector([getPathname], (pathname) => {
  const { login } = matchPath(pathname, "/person/:login")?.params ?? {};
  return login ? { login } : null;
});

export const isOwnGrid = (state: RoutedState) => getGridPerson(state) === null;

/** The shown days, or those so many periods away. */
export const getGridRange = createSelector(
  [
    ({ grid }: State) => grid.currentView,
    ({ grid }: State) => grid.showDate,
    (_: State, { delta = 0 }: { delta?: number } = {}) => delta,
    // The same date lies in another week then.
    getWeekStart,
  ],
  (view, date, delta) => getRange(view, date ?? now(), delta),
);
