import { getGridUserInfo } from "../../core/grid/selectors.ts";
import { Environment } from "../../core/runtime/environment.ts";
import type { CalendarState } from "../../core/store/state.ts";

type State = Pick<CalendarState, "grid">;

/** Where a form leads back to: the grid that was shown last. */
export const getGridPath = ({ grid }: State): string =>
  Environment.isTouch ? "/" : `/${grid.currentView}`;

/** The same in the calendar of the person who was looked at. */
export function getPersonGridPath(state: State): string {
  const person = getGridUserInfo(state);
  const name = person?.login ?? person?.email;
  return name && !Environment.isTouch
    ? `${getGridPath(state)}/${encodeURIComponent(name)}`
    : getGridPath(state);
}
