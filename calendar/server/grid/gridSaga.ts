import type { Action } from "redux";
import type { Task } from "redux-saga";
import { cancel, delay, fork, put } from "redux-saga/effects";
import { sendCacheReady } from "../../core/bridge/messages.ts";
import { gridActions } from "../../core/grid/actions.ts";
import type { GridRange } from "../../core/grid/gridRange.ts";
import { getGrid, getGridPerson, getGridRange } from "../../core/grid/selectors.ts";
import { showErrorNotification } from "../../core/notifications/notifications.ts";
import { roomCardActions } from "../../core/people/actions.ts";
import { Environment } from "../../core/runtime/environment.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { todoActions } from "../../core/todo/actions.ts";
import { endsLoad, getVisibleRange, makeEventsRequest } from "../events/shownEvents.ts";
import { type Saga, select, takeMatching } from "../saga/effects.ts";
import { matchAction } from "../saga/matchAction.ts";
import { every, sagaGroup } from "../saga/sagaGroup.ts";

/** Loads that end sooner show no indicator. */
const INDICATOR_DELAY = 200;

/** What a grid is filled with. */
interface Contents {
  makeRequest(state: CalendarState, range: GridRange): Action<string>;
  endsLoad(range: GridRange): (action: Action<string>) => boolean;
  setLoading(isLoading: boolean): Action<string>;
}

const events: Contents = {
  makeRequest: makeEventsRequest,
  endsLoad,
  setLoading: gridActions.setEventsLoading,
};

const todos: Contents = {
  makeRequest: (_, { start: dueFrom, end: dueTo }) => todoActions.loadTodos({ dueFrom, dueTo }),
  endsLoad: ({ start: dueFrom, end: dueTo }) =>
    matchAction(todoActions.loadTodosDone.type, { dueFrom, dueTo }),
  setLoading: gridActions.setTodosLoading,
};

function* showIndicator(setLoading: Contents["setLoading"]): Saga {
  yield delay(INDICATOR_DELAY);
  yield put(setLoading(true));
}

/** Only the shown period is waited for; the ones beside it are there when the user turns to them. */
function* load(
  { makeRequest, endsLoad, setLoading }: Contents,
  neighbours: readonly number[],
): Saga {
  for (const delta of neighbours) {
    const range = yield* select(getGridRange, { delta });
    yield put(yield* select(makeRequest, range));
  }
  const indicator = (yield fork(showIndicator, setLoading)) as Task;
  const range = yield* select(getVisibleRange);
  yield put(yield* select(makeRequest, range));
  const { payload } = yield* takeMatching<Action<string> & { payload: { error?: unknown } }>(
    endsLoad(range),
  );
  yield cancel(indicator);
  yield put(setLoading(false));
  if (payload.error) {
    throw payload.error;
  }
}

function* loadOrTell(contents: Contents, failure: "loadEventsFailed" | "loadTodosFailed"): Saga {
  try {
    yield* load(contents, [-1, 1]);
  } catch (error) {
    yield put(showErrorNotification({ message: Localizer.get("errors", failure) }));
    throw error;
  }
}

function* loadEvents(): Saga {
  try {
    yield* loadOrTell(events, "loadEventsFailed");
  } finally {
    if (Environment.isMobileApp) {
      sendCacheReady();
    }
  }
}

function* initGrid(): Saga {
  const person = yield* select(getGridPerson);
  yield put(
    person ? roomCardActions.getUserOrResourceInfo({ ...person }) : gridActions.clearUserInfo(),
  );
  yield* loadEvents();
}

export const gridSaga = sagaGroup("grid", () => ({
  initGrid: every(gridActions.init, initGrid),
  loadEvents: every(gridActions.loadEvents, loadEvents),

  loadEventsInBackground: every(gridActions.loadEventsInBackground, function* () {
    const { currentView } = yield* select(getGrid);
    // A schedule has no periods beside it.
    yield* load(events, currentView === "schedule" ? [] : [1]);
  }),

  loadTodos: every(gridActions.loadTodos, () => loadOrTell(todos, "loadTodosFailed")),
}));
