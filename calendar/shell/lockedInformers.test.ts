/*
 * Runs getLockedInformers on a store made of the calendar's real slices and steers it by actions
 * alone. One test checks which notes are locked. The other checks when the list is a new array,
 * since it is the array's identity that starts the informer over.
 */
import { combineReducers, legacy_createStore as createStore } from "redux";
import { expect, it } from "vitest";
import { layersActions } from "../core/layers/actions.ts";
import { locationChange } from "../core/router/routerReducer.ts";
import { settingsActions } from "../core/settings/actions.ts";
import { appStatusActions } from "../core/status/actions.ts";
import { createSlices } from "../core/store/slices.ts";
import { getLockedInformers } from "./lockedInformers.ts";

/**
 * The user has layer 1 and the company has 1 and 2, so corporate_layer_2 comes out as locked.
 */
function start(features = {}) {
  const store = createStore(combineReducers(createSlices()));
  const go = (pathname: string) =>
    store.dispatch(locationChange({ pathname, search: "", hash: "" }));
  store.dispatch(layersActions.getLayersSuccess({ layers: [{ id: 1 }] }));
  const status = appStatusActions.getStatusSuccess({ features, corporateLayers: [1, 2] });
  store.dispatch(status);
  return { ...store, go, status, getLocked: () => getLockedInformers(store.getState()) };
}

it("tells of the timeline only on a new event's page, to whom it is shown against his settings", () => {
  const { go, dispatch, getLocked } = start({ autofit: true, forceSpaceship: true });
  // The path must be exactly /event for the timeline's note, so an existing event's page keeps
  // spaceship locked even though the feature is forced.
  go("/event/5");
  expect(getLocked()).toEqual(["spaceship", "corporate_layer_2"]);
  go("/event");
  expect(getLocked()).toEqual(["corporate_layer_2"]);
  // Once the user has the timeline by his own settings, it is no news, and the note is locked
  // again on the same page.
  const newSettings = { isSpaceshipActivated: true };
  dispatch(settingsActions.updateSettingsSuccess({ newSettings, oldSettings: {} }));
  expect(getLocked()).toContain("spaceship");
});

it("starts the informer over for another page, not for another status of the same words", () => {
  const { go, dispatch, status, getLocked } = start();
  const locked = getLocked();
  expect(locked).toEqual(["autofit", "spaceship", "corporate_layer_2"]);
  // The ids come in a new array, but the selector compares them joined, "1,2" both times, and
  // returns the list it already has.
  dispatch({ ...status, corporateLayers: [1, 2] });
  expect(getLocked()).toBe(locked);
  go("/month");
  expect(getLocked()).toEqual(locked);
  // The path is an input of the selector, so a new one gives a new array even when its contents
  // are equal.
  expect(getLocked()).not.toBe(locked);
});
