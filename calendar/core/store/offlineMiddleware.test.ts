/*
 * Checks which action follows one that has variants, over the combinations of stored data, network
 * and `useOnlyNetwork`. A small store with the real status reducer notes each type that reaches
 * it.
 */
import { applyMiddleware, legacy_createStore as createStore } from "redux";
import { afterEach, expect, it, vi } from "vitest";
import { eventActions } from "../events/actions.ts";
import { layersActions } from "../layers/actions.ts";
import { PersistOptions } from "../persistence/PersistOptions.ts";
import { appStatusActions } from "../status/actions.ts";
import { appStatusReducer } from "../status/reducer.ts";
import { offlineMiddleware } from "./offlineMiddleware.ts";

// Takes the stubbed `window` away again; the persistence option stays, and each case sets its own.
afterEach(() => vi.unstubAllGlobals());

const getEvents = eventActions.getEvents({ from: 0, to: 1 });
const getLayers = layersActions.getLayers();

// `getLayers` has no variant for offline, hence the skip in the third row. In the fourth and fifth
// the network is down, but its variant still runs, since no data is kept.
it.each([
  // stored, offline, only network, action, what follows it
  [true, false, false, getEvents, "Events/GET_EVENTS_NETWORK"],
  [true, true, false, getEvents, "Events/GET_EVENTS_OFFLINE"],
  [true, true, false, getLayers, "Offline/SKIP"],
  [false, true, false, getEvents, "Events/GET_EVENTS_NETWORK"],
  [true, true, true, getLayers, "Layers/GET_LAYERS_NETWORK"],
])("stored %s, offline %s, only network %s", (isStored, offline, useOnlyNetwork, action, next) => {
  vi.stubGlobal("window", { localStorage: { setItem() {} } });
  // Set before the dispatch, because the middleware reads the option at each action.
  PersistOptions.setOption("allowPersistData", isStored);
  const seen: string[] = [];
  const store = createStore(
    (state: { appStatus: ReturnType<typeof appStatusReducer> } | undefined, each) => {
      seen.push(each.type);
      return { appStatus: appStatusReducer(state?.appStatus, each) };
    },
    applyMiddleware(offlineMiddleware({ useOnlyNetwork })),
  );
  // Must come before the tested action, whose variant depends on this flag. It has no variants
  // itself.
  store.dispatch(appStatusActions.changeNetworkStatus({ offline }));
  // The caller gets its own action back, not the variant.
  expect(store.dispatch(action)).toBe(action);
  // The last two, since the store's own first action and the network change were noted before
  // them.
  expect(seen.slice(-2)).toEqual([action.type, next]);
});
