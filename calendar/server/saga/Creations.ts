import { isEqualWith } from "es-toolkit";
import type { CalendarState } from "../../core/store/state.ts";
import { type Saga, select } from "./effects.ts";
import { Turns } from "./Turns.ts";

/** What was sent for one thing since the last answer. */
export interface Tries<Values, Before> {
  /** What tells the thing from those that were there before the first try. */
  before: Before;
  sent: readonly Values[];
}

interface Creation<Values, Before, Reply> {
  values: Values;
  /** Where it comes from, when that may ask again with other values: one thing is meant. */
  origin?: object | string | undefined;
  getBefore(state: CalendarState): Before;
  send(): Saga<Reply>;
  /** Whether the thing may be there in spite of this error: silence alone, unless given. */
  mayBeMade?(error: unknown): boolean;
  /** What the server would have answered, if one of the tries has made the new thing. */
  find(tries: Tries<Values, Before>): Saga<Reply | undefined>;
}

interface NewThing<Values, Before> extends Tries<Values, Before> {
  origin: object | string | undefined;
}

/** A file that is picked twice is another object each time. */
const compareFiles = (one: unknown, other: unknown) =>
  one instanceof File && other instanceof File
    ? one.name === other.name && one.size === other.size && one.lastModified === other.lastModified
    : undefined;

/** A refusal is an answer. */
const isSilence = (error: unknown) => error instanceof Error;

/**
 * The server may have made a thing although its answer was lost: another request would make it twice.
 * So the thing is looked for, at once and before the next try. A search that fails is no answer either.
 */
export class Creations<Values, Before, Reply> {
  private readonly unanswered = new Set<NewThing<Values, Before>>();
  private readonly turns = new Turns();

  /** Whoever leaves a form before its answer may ask for the same again: one thing is meant, too. */
  *make(creation: Creation<Values, Before, Reply>): Saga<Reply> {
    const { values, origin, getBefore } = creation;
    const before = yield* select(getBefore);
    const known = [...this.unanswered].find(
      (thing) =>
        (origin !== undefined && thing.origin === origin) ||
        thing.sent.some((sent) => isEqualWith(sent, values, compareFiles)),
    );
    const thing = known ?? { origin, before, sent: [] };
    // A form that was left never asks again: the one that asks for the same now may.
    thing.origin = origin;
    return yield* this.turns.take(thing, () => this.lookOrSend(creation, thing));
  }

  private *lookOrSend(
    creation: Creation<Values, Before, Reply>,
    thing: NewThing<Values, Before>,
  ): Saga<Reply> {
    const isSent = thing.sent.length > 0;
    thing.sent = [...thing.sent, creation.values];
    this.unanswered.add(thing);
    const found = isSent ? yield* creation.find(thing) : undefined;
    const reply = found ?? (yield* this.send(creation, thing));
    this.unanswered.delete(thing);
    return reply;
  }

  private *send(
    { send, mayBeMade = isSilence, find }: Creation<Values, Before, Reply>,
    thing: NewThing<Values, Before>,
  ): Saga<Reply> {
    try {
      return yield* send();
    } catch (error) {
      const found = mayBeMade(error) ? yield* find(thing) : undefined;
      if (found) {
        return found;
      }
      if (!isSilence(error)) {
        this.unanswered.delete(thing);
      }
      throw error;
    }
  }
}
