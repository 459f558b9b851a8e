import type { Saga } from "../saga/effects.ts";

/**
 * What the server read before a change must not take the place of what came after it. So whoever
 * reads is sent again while changes are answered in between.
 */
export class FreshRead {
  private changes = 0;

  readonly noteChange = (): void => {
    this.changes += 1;
  };

  *read<Reply>(ask: () => Saga<Reply>): Saga<Reply> {
    for (;;) {
      const before = this.changes;
      const reply = yield* ask();
      if (before === this.changes) {
        return reply;
      }
    }
  }
}
