import { isImmutable, isRecord } from "immutable";
import type { StoredState } from "../../core/persistence/rehydrated.ts";

/** Their reducers know best what to take of the stored data. */
const OWN_RULES: readonly string[] = ["events", "layers", "todo", "form"];

const isWhole = (value: unknown) =>
  !(value instanceof Object) || isImmutable(value) || isRecord(value);

/** Puts stored slices into the state: records as a whole, plain ones entry by entry. */
export function rehydrate<State extends object>(state: State, stored: StoredState): State {
  const restored = Object.entries(state)
    .filter(([name]) => !OWN_RULES.includes(name) && name in stored)
    .map(([name, present]): [string, unknown] => {
      const value: unknown = Reflect.get(stored, name);
      return [name, isWhole(value) ? value : { ...present, ...Object(value) }];
    })
    .filter(([, value]) => value !== null && value !== undefined);
  return restored.length > 0 ? { ...state, ...Object.fromEntries(restored) } : state;
}
