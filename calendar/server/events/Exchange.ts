import { put } from "redux-saga/effects";
import { eventActions } from "../../core/events/actions.ts";
import type { GridRange } from "../../core/grid/gridRange.ts";
import { showErrorNotification } from "../../core/notifications/notifications.ts";
import { call, type Saga, select } from "../saga/effects.ts";
import { ShownFailure } from "../saga/showFailure.ts";
import { getVisibleRange } from "./shownEvents.ts";

/** Keeps what is read from the server and what is changed there in their right order. */
export class Exchange {
  private changes = 0;

  readonly noteChange = (): void => {
    this.changes += 1;
  };

  /** What the server read before a change must not take the place of what came after it. */
  *read<Reply>(ask: () => Saga<Reply>): Saga<Reply> {
    for (;;) {
      const before = this.changes;
      const reply = yield* ask();
      if (before === this.changes) {
        return reply;
      }
    }
  }

  /** For replies that replace all that is held of an event: the user may have turned the page. */
  readShown<Reply>(ask: (range: GridRange) => Saga<Reply>): Saga<Reply> {
    return this.read(function* () {
      for (;;) {
        const range = yield* select(getVisibleRange);
        const reply = yield* ask(range);
        if (range === (yield* select(getVisibleRange))) {
          return reply;
        }
      }
    });
  }

  /** A server that has failed to answer may have done the work: then the store must show it. */
  *write<Reply>(send: () => Promise<Reply>): Saga<Reply> {
    try {
      return yield* call(send);
    } catch (error) {
      yield put(eventActions.getModifiedEvents());
      throw error;
    } finally {
      this.noteChange();
    }
  }

  /** The same for changes without a form that could tell of the failure. */
  *writeOrTell<Reply>(send: () => Promise<Reply>): Saga<Reply> {
    try {
      return yield* this.write(send);
    } catch (error) {
      yield put(showErrorNotification({ error }));
      throw new ShownFailure(error);
    }
  }
}
