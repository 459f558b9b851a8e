import { put } from "redux-saga/effects";
import { eventActions } from "../../core/events/actions.ts";
import type { GridRange } from "../../core/grid/gridRange.ts";
import { showErrorNotification } from "../../core/notifications/notifications.ts";
import { call, type Saga, select } from "../saga/effects.ts";
import { ShownFailure } from "../saga/showFailure.ts";
import { getVisibleRange } from "./shownEvents.ts";

interface Read<Reply> {
  reply: Reply;
  /** Others have changed something since the server read it. */
  isOutdated: boolean;
}

/** Keeps what is read from the server and what is changed there in their right order. */
export class Exchange {
  private changes = 0;
  private othersChanges = 0;

  readonly noteChange = (): void => {
    this.changes += 1;
  };

  readonly noteOthersChange = (): void => {
    this.othersChanges += 1;
  };

  /**
   * What the server read before a change must not take the place of what came after it. Others may
   * never stop changing something: for them it is asked once more, and no longer.
   */
  *read<Reply>(ask: () => Saga<Reply>): Saga<Read<Reply>> {
    for (let isRepeated = false; ; isRepeated = true) {
      const { changes, othersChanges } = this;
      const reply = yield* ask();
      const isOutdated = othersChanges !== this.othersChanges;
      if (changes === this.changes && (isRepeated || !isOutdated)) {
        return { reply, isOutdated };
      }
    }
  }

  /** For replies that replace all that is held of an event. */
  *readShown<Reply>(ask: (range: GridRange) => Saga<Reply>): Saga<Reply> {
    const { reply, isOutdated } = yield* this.read(() => askForShown(ask));
    if (isOutdated) {
      // Its answer comes when the reply has been shown, and mends that.
      const { start: from, end: to } = yield* select(getVisibleRange);
      yield put(eventActions.getEvents({ from, to }));
    }
    return reply;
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

/** Asks again when the user has turned the page meanwhile. */
export function* askForShown<Reply>(ask: (range: GridRange) => Saga<Reply>): Saga<Reply> {
  for (;;) {
    const range = yield* select(getVisibleRange);
    const reply = yield* ask(range);
    if (range === (yield* select(getVisibleRange))) {
      return reply;
    }
  }
}
