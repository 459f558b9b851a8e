import type { Store } from "redux";
import { setWeekStart } from "../../core/dates/dates.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import type { SettingsFields, SettingsRecord } from "../../core/settings/SettingsRecord.ts";
import type { BootData } from "./BootDataStore.ts";

/**
 * The stored settings start the page, but another device may have changed them since. Nothing is
 * taken over when the user has been faster: the server's answer may be older than his change.
 */
export async function refreshSettings(
  store: Store<{ settings: SettingsRecord }>,
  latest: Promise<BootData | undefined>,
): Promise<void> {
  const { settings } = store.getState();
  const { preloadedState } = (await latest) ?? {};
  if (!preloadedState || store.getState().settings !== settings) {
    return;
  }
  const loaded: Partial<SettingsFields> = Object(preloadedState["get-user-settings"]);
  const newSettings = Object.fromEntries(
    Object.entries(loaded).filter(
      // The page keeps the zone that it was started in. The next start takes the new one.
      ([name, value]) => name !== "tz" && settings.has(name) && settings.get(name) !== value,
    ),
  );
  if (Object.keys(newSettings).length > 0) {
    if (typeof loaded.weekStartDay === "number") {
      // The reducers place all events anew by it.
      setWeekStart(loaded.weekStartDay);
    }
    store.dispatch(
      settingsActions.updateSettingsSuccess({ newSettings, oldSettings: settings.toObject() }),
    );
  }
}
