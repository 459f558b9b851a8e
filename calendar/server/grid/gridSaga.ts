import type { Task } from "redux-saga";
import { cancel, delay, fork, put } from "redux-saga/effects";
import { datetimeActions } from "../../core/clock/actions.ts";
import { gridActions } from "../../core/grid/actions.ts";
import type { GridRange } from "../../core/grid/gridRange.ts";
import { getGrid, getGridPerson, getGridRange } from "../../core/grid/selectors.ts";
import { roomCardActions } from "../../core/people/actions.ts";
import { locationChange } from "../../core/router/routerReducer.ts";
import { getLocation, getShowDate } from "../../core/router/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { todoActions } from "../../core/todo/actions.ts";
import {
  getVisibleRange,
  loadEvents,
  makeEventsRequest,
  tellEnd,
  tellFailure,
} from "../events/shownEvents.ts";
import { type Saga, select, takeMatching } from "../saga/effects.ts";
import { matchAction } from "../saga/matchAction.ts";
import { every, sagaGroup } from "../saga/sagaGroup.ts";

/** Loads that end sooner show no indicator. */
const INDICATOR_DELAY = 200;

const neighbours = [-1, 1];

type SetLoading = typeof gridActions.setEventsLoading | typeof gridActions.setTodosLoading;

function* showIndicator(setLoading: SetLoading): Saga {
  yield delay(INDICATOR_DELAY);
  yield put(setLoading(true));
}

/**
 * A load that ends after 150 ms cancels the indicator during its delay, and nothing is shown; one
 * of 500 ms shows it from 200 to 500. The load must return its error: a throw would skip the
 * cancel and the reset.
 */
function* withIndicator(setLoading: SetLoading, load: Saga<unknown>): Saga<unknown> {
  const indicator = (yield fork(showIndicator, setLoading)) as Task;
  const error = yield* load;
  // Cancelled before the flag is cleared, or a late indicator could set it again.
  yield cancel(indicator);
  yield put(setLoading(false));
  return error;
}

/** Only the shown period is waited for; those beside it are there when the user turns to them. */
function* loadPeriods(deltas: readonly number[]): Saga<unknown> {
  // With no deltas nothing is requested in advance, and only the visible range is loaded.
  for (const delta of deltas) {
    const range = yield* select(getGridRange, { delta });
    yield put(yield* select(makeEventsRequest, range));
  }
  const range = yield* select(getVisibleRange);
  return yield* withIndicator(gridActions.setEventsLoading, loadEvents(range));
}

/** The embeddable page has no forms at all. */
const hasForm = ({ form = {} }: Partial<CalendarState>) => Object.keys(form).length > 0;

const toDue = ({ start: dueFrom, end: dueTo }: GridRange) => ({ dueFrom, dueTo });

/**
 * The neighbours' loads end with the same action type, so the answer is told apart by its due
 * dates as well.
 */
function* loadTodos(range: GridRange): Saga<unknown> {
  yield put(todoActions.loadTodos(toDue(range)));
  const { payload } = yield* takeMatching<ReturnType<typeof todoActions.loadTodosDone>>(
    matchAction(todoActions.loadTodosDone.type, toDue(range)),
  );
  return payload.error;
}

export const gridSaga = sagaGroup("grid", () => ({
  loadEvents: every([gridActions.init, gridActions.loadEvents], function* ({ type }) {
    // Only the first load asks for the person; both actions then go on to the events.
    if (type === gridActions.init.type) {
      const person = yield* select(getGridPerson);
      yield put(
        person ? roomCardActions.getUserOrResourceInfo({ ...person }) : gridActions.clearUserInfo(),
      );
    }
    yield* tellEnd(yield* loadPeriods(neighbours));
  }),

  /** Nobody waits for it, and what was before is past. */
  loadEventsInBackground: every(gridActions.loadEventsInBackground, function* () {
    const { currentView } = yield* select(getGrid);
    // A schedule has no periods.
    const error = yield* loadPeriods(currentView === "schedule" ? [] : [1]);
    // Thrown here, whereas loadEvents passes its error to tellEnd.
    if (error) {
      throw error;
    }
  }),

  loadTodos: every(gridActions.loadTodos, function* () {
    for (const delta of neighbours) {
      yield put(todoActions.loadTodos(toDue(yield* select(getGridRange, { delta }))));
    }
    const range = yield* select(getVisibleRange);
    const error = yield* withIndicator(gridActions.setTodosLoading, loadTodos(range));
    yield* tellFailure(error, "loadTodosFailed");
  }),

  /** An address without a day means today, on the next morning too. Nothing moves away under a form. */
  followToday: every(datetimeActions.update, function* () {
    const { showDate } = yield* select(getGrid);
    // A page showing 10 June, with no day in its address, differs from getShowDate once that gives
    // 11 June. Putting the unchanged location again lets all that follows the address take up the
    // new day.
    const isPast = showDate !== null && showDate !== (yield* select(getShowDate));
    if (isPast && !(yield* select(hasForm))) {
      yield put(locationChange(yield* select(getLocation)));
    }
  }),
}));
