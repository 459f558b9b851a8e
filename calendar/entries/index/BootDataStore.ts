import { openDatabase } from "../../core/persistence/database.ts";
import { PersistOptions } from "../../core/persistence/PersistOptions.ts";
import type { AppConfigValues } from "../../core/runtime/AppConfigValues.ts";
import type { PreloadedState } from "../../core/runtime/page.ts";

const TABLE = "configs";
const KEY = "bootDynamicData";

/** What the calendar server puts into each page that it makes. */
export interface BootData {
  dynamicConfig: Partial<AppConfigValues>;
  preloadedState: PreloadedState;
}

/** Keeps the boot data of the last start for one without a network. */
export const BootDataStore = {
  async persist(data: BootData): Promise<void> {
    if (PersistOptions.allowPersistData) {
      await (await openDatabase()).put(TABLE, JSON.stringify(data), KEY);
    }
  },

  /** Nothing when nothing is stored; rejects when it can't be read. */
  async getData(): Promise<BootData | undefined> {
    const text = PersistOptions.allowPersistData
      ? await (await openDatabase()).get(TABLE, KEY)
      : undefined;
    return text === undefined ? undefined : JSON.parse(text);
  },
};
