import { buffers, eventChannel } from "redux-saga";
import { take } from "redux-saga/effects";
import type { Saga } from "./effects.ts";

/** Runs a step for each value that the platform tells, one after the other, until one fails. */
export function* follow<Value extends NonNullable<unknown>>(
  /** May give what ends the subscription. */
  subscribe: (tell: (value: Value) => void) => unknown,
  handle: (value: Value) => Saga<unknown>,
): Saga {
  const values = eventChannel<Value>((tell) => {
    const unsubscribe = subscribe(tell);
    return () => {
      if (typeof unsubscribe === "function") {
        unsubscribe();
      }
    };
    // Without a buffer a value that comes during a step would be lost.
  }, buffers.expanding());
  try {
    for (;;) {
      yield* handle((yield take(values)) as Value);
    }
  } finally {
    values.close();
  }
}
