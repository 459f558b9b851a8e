import type { Store } from "redux";
import { Session } from "../runtime/session.ts";
import { PersistOptions } from "./PersistOptions.ts";
import { SlicePersistor } from "./SlicePersistor.ts";

const NAME = "migrations";

/** Keeps the version of the stored data. */
export const MigrationsPersistor = {
  async init(store: Store<{ readonly [NAME]: unknown }>): Promise<void> {
    if (PersistOptions.allowPersistData) {
      const persistor = new SlicePersistor(store, {
        table: NAME,
        prefix: `${Session.storagePrefix}:${NAME}:`,
        select: (state) => new Map([[NAME, state[NAME]]]),
        getTransforms: () => [],
      });
      // Where nothing can be stored there is no version either.
      await persistor.restore((key) => key === NAME).catch(() => {});
      persistor.start();
    }
  },
};
