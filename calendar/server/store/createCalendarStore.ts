import {
  type Action,
  applyMiddleware,
  compose,
  legacy_createStore as createStore,
  type Reducer,
  type Store,
} from "redux";
import createSagaMiddleware from "redux-saga";
import { all, fork } from "redux-saga/effects";
import { migrate } from "../../core/persistence/migrate.ts";
import { rehydrated } from "../../core/persistence/rehydrated.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { locationChange } from "../../core/router/routerReducer.ts";
import { offlineMiddleware } from "../../core/store/offlineMiddleware.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { ModelClient } from "../models/ModelClient.ts";
import type { Saga } from "../saga/effects.ts";
import { rehydrate } from "./rehydrate.ts";

export interface StoreOptions<State> {
  reducer: Reducer<State, Action<string>>;
  /** They run side by side for the life of the page. */
  sagas: readonly (() => Saga)[];
  /** For pages that keep no data: their actions always go to the server. */
  onlyNetwork?: boolean;
}

declare global {
  interface Window {
    /** Of a browser's tool for looking into stores. */
    __REDUX_DEVTOOLS_EXTENSION_COMPOSE__?: typeof compose;
  }
}

export interface CalendarStore<State> extends Store<State, Action<string>> {
  /** For sagas whose code comes later. */
  runSaga(saga: () => Saga): void;
}

/** One store of one page. Dates must be set before, since slices start with today. */
export function createCalendarStore<State extends Pick<CalendarState, "appStatus">>({
  reducer,
  sagas,
  onlyNetwork = false,
}: StoreOptions<State>): CalendarStore<State> {
  const inspect = globalThis.window?.__REDUX_DEVTOOLS_EXTENSION_COMPOSE__ ?? compose;
  const runner = createSagaMiddleware({ context: { api: new ModelClient() } });
  const store = createStore(
    withStoredState(reducer),
    inspect(applyMiddleware(offlineMiddleware({ useOnlyNetwork: onlyNetwork }), runner)),
  );
  runner.run(function* (): Saga {
    yield all(sagas.map((saga) => fork(saga)));
  });
  if ("router" in store.getState()) {
    appHistory.listen((location) => store.dispatch(locationChange(location)));
    // Grids and schedule take the shown date from here: before the first screen asks for it.
    store.dispatch(locationChange(appHistory.location));
  }
  return { ...store, runSaga: (saga) => void runner.run(saga) };
}

const isRehydrated = (action: Action<string>): action is ReturnType<typeof rehydrated> =>
  action.type === rehydrated.type;

function withStoredState<State extends object>(
  reducer: Reducer<State, Action<string>>,
): Reducer<State, Action<string>> {
  return (state, action) => {
    if (!isRehydrated(action)) {
      return reducer(state, action);
    }
    const stored = migrate(action.payload);
    return rehydrate(reducer(state, rehydrated(stored)), stored);
  };
}
