import { put } from "redux-saga/effects";
import { showErrorNotification } from "../../core/notifications/notifications.ts";
import type { Saga } from "./effects.ts";

/** A failure that the user has been told of: whoever waits for an answer hears no reason. */
export class ShownFailure {
  constructor(readonly error: unknown) {}
}

/** Says on screen why the handler has failed. */
export const showFailure = <Args extends unknown[]>(handler: (...args: Args) => Saga<unknown>) =>
  function* shown(...args: Args): Saga {
    try {
      yield* handler(...args);
    } catch (error) {
      yield put(showErrorNotification({ error }));
      throw new ShownFailure(error);
    }
  };
