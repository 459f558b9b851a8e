import { useSyncExternalStore } from "react";
import { store } from "./store.ts";
import type { State } from "./types.ts";

/** What the selector reads; the component redraws only when that is another value. */
export function useSelected<Value>(select: (state: State) => Value): Value {
  return useSyncExternalStore(store.subscribe, () => select(store.getState()));
}
