// Not the faster one: it takes all files for the same.
import { isEqual } from "es-toolkit";
import type { CalendarState } from "../../core/store/state.ts";
import type { makeAttempt } from "./attempt.ts";
import { type Saga, select } from "./effects.ts";
import { Turns } from "./Turns.ts";

interface Creation<Values, Before, Reply> {
  values: Values;
  /** What tells the new thing from those that were there. */
  getBefore(state: CalendarState): Before;
  send(): Saga<Reply>;
  /** What the server would have answered, if the new thing is there. */
  find(before: Before): Saga<Reply | undefined>;
}

/** All files would be written alike. */
const describeFile = (_: string, value: unknown) =>
  value instanceof File ? [value.name, value.size, value.lastModified] : value;

/**
 * The server may have made a thing although its answer was lost: the same request once more would make
 * it twice. So the thing is looked for, at once and before the next try.
 */
export class Creations<Values, Before, Reply> {
  private unanswered: { values: Values; before: Before } | undefined;
  private readonly turns = new Turns();

  constructor(private readonly attempt: ReturnType<typeof makeAttempt>) {}

  /** Whoever leaves a form before its answer may ask for the same again: one thing is meant. */
  *make(creation: Creation<Values, Before, Reply>): Saga<Reply> {
    const now = yield* select(creation.getBefore);
    const id = JSON.stringify(creation.values, describeFile);
    return yield* this.turns.take(id, (hasWaited) => this.lookOrSend(creation, now, hasWaited));
  }

  private *lookOrSend(
    creation: Creation<Values, Before, Reply>,
    now: Before,
    hasWaited: boolean,
  ): Saga<Reply> {
    const last = isEqual(creation.values, this.unanswered?.values) ? this.unanswered : undefined;
    const before = last ? last.before : now;
    const found = last || hasWaited ? yield* creation.find(before) : undefined;
    const made = found ?? (yield* this.send(creation, before));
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
