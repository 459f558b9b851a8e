/*
 * Makes the actions that change settings. `updateSettings` carries the whole update and, in its
 * meta, two follow-up actions, of which the offline middleware dispatches the one that fits the
 * network. The new values reach the reducer with `updateSettingsSuccess`.
 */
import type { FormCallbacks } from "../events/actions.ts";
import { actions, none, offline, payload } from "../store/actions.ts";
import type { SettingsFields } from "./SettingsRecord.ts";

export interface SettingsUpdate extends FormCallbacks {
  /** Those that change. */
  values: Partial<SettingsFields>;
  options?:
    | {
        /** Shows the change before the server answers. */
        optimisticUpdate?: boolean;
        /** Says so once it is saved. */
        notify?: boolean;
      }
    | undefined;
}

/**
 * They stand apart because `updateSettings` calls them, and a table can't use its own creators
 * while it is being built.
 */
const variants = actions("Settings", {
  updateSettingsNetwork: payload<SettingsUpdate>(),
  updateSettingsOffline: payload<Pick<SettingsUpdate, "options" | "rejectForm">>(),
});

export const settingsActions = {
  ...variants,
  ...actions("Settings", {
    updateSettings: (update: SettingsUpdate) => {
      const { options, rejectForm } = update;
      return {
        payload: update,
        ...offline(
          variants.updateSettingsNetwork(update),
          variants.updateSettingsOffline({ options, rejectForm }),
        ),
      };
    },
    // Both sets lie on the action itself, not under `payload`.
    updateSettingsSuccess: (change: {
      newSettings: Partial<SettingsFields>;
      oldSettings: Partial<SettingsFields>;
    }) => change,
    ensureSettingsLoaded: none,
  }),
};
