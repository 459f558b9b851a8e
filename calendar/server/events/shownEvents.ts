import { createSelector } from "reselect";
import { eventActions } from "../../core/events/actions.ts";
import type { GridRange } from "../../core/grid/gridRange.ts";
import { getGrid, getGridPerson, getGridRange } from "../../core/grid/selectors.ts";
import { getSchedulePerson, getScheduleRange } from "../../core/schedule/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { matchAction } from "../saga/matchAction.ts";

type ViewPart = Pick<CalendarState, "grid" | "schedule">;

/** The days that the user looks at. */
export const getVisibleRange = createSelector(
  // The embeddable page has grids alone.
  (state: ViewPart) =>
    getGrid(state).currentView === "schedule" ? getScheduleRange(state) : getGridRange(state),
  ({ start, end }): GridRange => ({ start, end }),
);

type Done = ReturnType<typeof eventActions.getEventsDone>;

/** Asks for the events of whoever the address names. A schedule needs no more than busy times. */
export function makeEventsRequest(
  state: Pick<CalendarState, "router">,
  { start: from, end: to }: GridRange,
) {
  const gridPerson = getGridPerson(state);
  const person = gridPerson ?? getSchedulePerson(state);
  return person
    ? eventActions.getEventsByLogin({ ...person, from, to, opaqueOnly: gridPerson === null })
    : eventActions.getEvents({ from, to });
}

/** Tells the end of a range's load, also of a failed one. */
export const endsLoad =
  ({ start: from, end: to }: GridRange) =>
  (action: { type: string }): action is Done =>
    matchAction(eventActions.getEventsDone.type, { from, to })(action);
