/*
 * Holds the settings record, which begins with the page's values over the defaults and changes on
 * `updateSettingsSuccess` alone.
 */
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { settingsActions } from "./actions.ts";
import { getPreloadedSettings } from "./preloadedSettings.ts";
import { SettingsRecord } from "./SettingsRecord.ts";

/** Made with the store: by then the page has its settings. */
export const settingsReducer = () =>
  createReducer<SettingsRecord, ActionOf<typeof settingsActions>>(
    new SettingsRecord(getPreloadedSettings()),
    {
      // Keys that `newSettings` lacks keep their values: `{ showWeekends: false }` leaves
      // `showWeekNumber` alone.
      [settingsActions.updateSettingsSuccess.type]: (state, { newSettings }) =>
        state.merge(newSettings),
    },
  );
