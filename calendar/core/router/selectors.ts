import { createSelector } from "reselect";
import { now, parse, startOf } from "../dates/dates.ts";
import { parseQuery } from "./queryParams.ts";
import type { RouterState } from "./routerReducer.ts";

interface State {
  readonly router: RouterState;
}

export const getLocation = (state: State) => state.router.location;
export const getPathname = (state: State) => getLocation(state).pathname;

/** Read once for each address: selectors ask for it at every change of the store. */
export const getQuery = createSelector([(state: State) => getLocation(state).search], parseQuery);

/** The start of the day that the address names, or of today. */
export function getShowDate(state: State): number {
  const { show_date: date } = getQuery(state);
  const time = typeof date === "string" ? parse(date) : now();
  return startOf(Number.isNaN(time) ? now() : time, "day");
}
