import { onVisibilityChange } from "../../core/bridge/onVisibilityChange.ts";
import { getWeekStart, setWeekStart } from "../../core/dates/dates.ts";
import { getToggledLayerIds } from "../../core/layers/selectors.ts";
import { CommonPersistor } from "../../core/persistence/CommonPersistor.ts";
import { EventsPersistor } from "../../core/persistence/EventsPersistor.ts";
import { flush } from "../../core/persistence/flush.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import { getShownPerson, getVisibleRange } from "../../server/events/shownEvents.ts";
import type { createAppStore } from "../../server/store/createAppStore.ts";

export type AppStore = ReturnType<typeof createAppStore>;

/** Resolves when the store has back what screens must find in it. */
export async function restoreStore(store: AppStore, isUnseen = false): Promise<void> {
  EventsPersistor.init(store, () => {
    const state = store.getState();
    const { start: from, end: to } = getVisibleRange(state);
    return { from, to, layersIds: getShownPerson(state) ? [] : getToggledLayerIds(state) };
  });
  // A hidden page may be ended at any time, with what waits to be written.
  onVisibilityChange((isHidden) => {
    if (isHidden) {
      flush();
    }
  });
  await CommonPersistor.init(store, isUnseen);
  // Until now weeks began as the page's copy said, which may be older.
  const { weekStartDay } = store.getState().settings;
  const oldWeekStart = getWeekStart();
  if (weekStartDay !== null && weekStartDay !== oldWeekStart) {
    setWeekStart(weekStartDay);
    // To-dos that came back before lie under the days of the old weeks.
    store.dispatch(
      settingsActions.updateSettingsSuccess({
        newSettings: { weekStartDay },
        oldSettings: { weekStartDay: oldWeekStart },
      }),
    );
  }
}
