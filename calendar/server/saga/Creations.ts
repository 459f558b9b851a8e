// Not the faster one: it takes all files for the same.
import { isEqual } from "es-toolkit";
import type { CalendarState } from "../../core/store/state.ts";
import type { makeAttempt } from "./attempt.ts";
import { type Saga, select } from "./effects.ts";

interface Creation<Values, Before, Reply> {
  values: Values;
  /** What tells the new thing from those that were there. */
  getBefore(state: CalendarState): Before;
  send(): Saga<Reply>;
  /** What the server would have answered, if the new thing is there. */
  find(before: Before): Saga<Reply | undefined>;
}

/**
 * The server may have made a thing although its answer was lost: the same request once more would make
 * it twice. So the thing is looked for, at once and before the next try.
 */
export class Creations<Values, Before, Reply> {
  private unanswered: { values: Values; before: Before } | undefined;

  constructor(private readonly attempt: ReturnType<typeof makeAttempt>) {}

  *make(creation: Creation<Values, Before, Reply>): Saga<Reply> {
    const { values, getBefore, find } = creation;
    const last = isEqual(values, this.unanswered?.values) ? this.unanswered : undefined;
    const before = last ? last.before : yield* select(getBefore);
    const made = (last && (yield* find(before))) ?? (yield* this.send(creation, before));
    this.unanswered = undefined;
    return made;
  }

  private *send({ values, send, find }: Creation<Values, Before, Reply>, before: Before) {
    try {
      return yield* send();
    } catch (error) {
      // A refusal is an answer.
      if (error instanceof Error) {
        this.unanswered = { values, before };
        const found = yield* this.attempt("findMade", () => find(before));
        if (found) {
          return found;
        }
      }
      throw error;
    }
  }
}
