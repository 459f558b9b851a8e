import { setWeekStart } from "../../core/dates/dates.ts";
import { CommonPersistor } from "../../core/persistence/CommonPersistor.ts";
import { EventsPersistor } from "../../core/persistence/EventsPersistor.ts";
import type { createAppStore } from "../../server/store/createAppStore.ts";

export type AppStore = ReturnType<typeof createAppStore>;

/** Resolves when the store has back what screens must find in it. */
export async function restoreStore(store: AppStore): Promise<void> {
  EventsPersistor.init(store);
  await CommonPersistor.init(store);
  // Until now weeks began as the page's copy said, which may be older.
  const { weekStartDay } = store.getState().settings;
  if (weekStartDay !== null) {
    setWeekStart(weekStartDay);
  }
}
