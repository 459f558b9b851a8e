import { action, payload } from "../store/actions.ts";
import type { CalendarState } from "../store/state.ts";

/** What came back from browser storage. What could not be read is left out. */
export interface StoredState extends Readonly<Partial<CalendarState>> {
  /** When the stored events were last loaded. */
  readonly lastUpdateTs?: number;
  /** An event by its uuid, under its `EventsDayKey`. Empty where it is gone. */
  readonly [day: `events:${string}`]: Readonly<Record<string, unknown>>;
}

/** Brings stored slices back into the store. */
export const rehydrated = action("Persistence/REHYDRATED", payload<StoredState>());
