import { getPreloadedSettings } from "../settings/preloadedSettings.ts";
import { SettingsRecord } from "../settings/SettingsRecord.ts";
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { asideActions } from "./actions.ts";
import type { AsideState } from "./state.ts";

/** Made with the store: by then the page has its settings. */
export const asideReducer = () =>
  createReducer<AsideState, ActionOf<typeof asideActions>>(
    { isAsideExpanded: new SettingsRecord(getPreloadedSettings()).isAsideExpanded },
    {
      [asideActions.setAsideExpansion.type]: (_, { isExpanded }) => ({
        isAsideExpanded: isExpanded,
      }),
    },
  );
