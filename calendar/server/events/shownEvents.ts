import { put } from "redux-saga/effects";
import { createSelector } from "reselect";
import { sendCacheReady } from "../../core/bridge/messages.ts";
import { eventActions } from "../../core/events/actions.ts";
import type { GridRange } from "../../core/grid/gridRange.ts";
import { getGrid, getGridPerson, getGridRange } from "../../core/grid/selectors.ts";
import { showErrorNotification } from "../../core/notifications/notifications.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { getSchedulePerson, getScheduleRange } from "../../core/schedule/selectors.ts";
import { isScheduleRoute } from "../../core/settings/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { type Saga, select, takeMatching } from "../saga/effects.ts";
import { matchAction } from "../saga/matchAction.ts";

type ViewPart = Pick<CalendarState, "grid" | "schedule">;

/** The embeddable page has grids alone. */
const getRange = (state: ViewPart): GridRange =>
  getGrid(state).currentView === "schedule" ? getScheduleRange(state) : getGridRange(state);

/** The days that the user looks at: one object for as long as they are the same. */
export const getVisibleRange = createSelector(
  [(state: ViewPart) => getRange(state).start, (state: ViewPart) => getRange(state).end],
  (start, end): GridRange => ({ start, end }),
);

type RoutedState = Pick<CalendarState, "router">;

/** Whose events the address shows; nobody when they are the user's own. */
export const getShownPerson = (state: RoutedState) =>
  getGridPerson(state) ?? getSchedulePerson(state);

/** Asks for the events of whoever is shown. The schedule of another person has busy times alone. */
export function makeEventsRequest(state: RoutedState, { start: from, end: to }: GridRange) {
  const person = getShownPerson(state);
  return person
    ? eventActions.getEventsByLogin({ ...person, from, to, opaqueOnly: isScheduleRoute(state) })
    : eventActions.getEvents({ from, to });
}

/** Asks for them and waits for the end; gives the error when they didn't come. */
export function* loadEvents(range: GridRange): Saga<unknown> {
  const { start: from, end: to } = range;
  yield put(yield* select(makeEventsRequest, range));
  const { payload } = yield* takeMatching<ReturnType<typeof eventActions.getEventsDone>>(
    matchAction(eventActions.getEventsDone.type, { from, to }),
  );
  return payload.error;
}

/** What the user and the native application hear of a load that they wait for. */
export function* tellEnd(error: unknown): Saga {
  if (Environment.isMobileApp) {
    sendCacheReady();
  }
  yield* tellFailure(error, "loadEventsFailed");
}

export function* tellFailure(error: unknown, text: "loadEventsFailed" | "loadTodosFailed"): Saga {
  if (error) {
    const message = Localizer.get("errors", text);
    // Of another person the server may say more: that there is nobody of this name.
    const isOwn = (yield* select(getShownPerson)) === null;
    yield put(showErrorNotification(isOwn ? { message } : { message, error }));
    throw error;
  }
}
