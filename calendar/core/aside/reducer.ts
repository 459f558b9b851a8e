import { rehydrated } from "../persistence/rehydrated.ts";
import { getPreloadedSettings } from "../settings/preloadedSettings.ts";
import { SettingsRecord } from "../settings/SettingsRecord.ts";
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { asideActions } from "./actions.ts";
import type { AsideState } from "./state.ts";

/** Made with the store: by then the page has its settings. */
export const asideReducer = () =>
  createReducer<AsideState, ActionOf<typeof asideActions> | ReturnType<typeof rehydrated>>(
    { isAsideExpanded: new SettingsRecord(getPreloadedSettings()).isAsideExpanded },
    {
      /** The page's copy may be older than the user's last choice. */
      [rehydrated.type]: (state, { payload: { settings } }) =>
        settings ? { isAsideExpanded: settings.isAsideExpanded } : state,
      [asideActions.setAsideExpansion.type]: (_, { isExpanded }) => ({
        isAsideExpanded: isExpanded,
      }),
    },
  );
