import type { CalendarState } from "../../core/store/state.ts";
import { type Saga, select } from "./effects.ts";

/** The saga runs only where the selector holds at its start. */
export const runWhenSelected = <Args extends unknown[]>(
  selector: (state: CalendarState) => unknown,
  saga: (...args: Args) => Saga<unknown>,
) =>
  function* runSelected(...args: Args): Saga {
    if (yield* select(selector)) {
      yield* saga(...args);
    }
  };
