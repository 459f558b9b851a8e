import { action, payload } from "../store/actions.ts";

/** What came back from browser storage: slices by their names, days of events by `EventsDayKey`. */
export interface StoredState {
  /** When the stored events were last loaded. */
  readonly lastUpdateTs?: number;
  /** A value that could not be read is left out. */
  readonly [key: string]: unknown;
}

/** Brings stored slices back into the store. */
export const rehydrated = action("Persistence/REHYDRATED", payload<StoredState>());
