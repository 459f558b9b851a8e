import { isEqualWith } from "es-toolkit";
import type { CalendarState } from "../../core/store/state.ts";
import { type Saga, select } from "./effects.ts";
import { Turns } from "./Turns.ts";
import { keepInTab, recall } from "./tabMemory.ts";

/** What was sent for one new thing that the server hasn't answered for. */
export interface Tries<Values, Before, Reply> {
  sent: readonly Values[];
  /** What tells the thing from those that were there before the first try. */
  before: Before;
  /** What has answered for other things since: none of them is this one, however alike. */
  others: readonly Reply[];
}

interface Creation<Values, Before, Reply, Own extends Reply> {
  values: Values;
  /** Where it comes from, when that may ask again with other values: one thing is meant. */
  origin?: string | undefined;
  getBefore(state: CalendarState): Before;
  send(): Saga<Own>;
  /** Whether the thing may be there in spite of this error: silence alone, unless given. */
  mayBeMade?(error: unknown): boolean;
  /** What the server would have answered, if one of the tries has made the new thing. */
  find(tries: Tries<Values, Before, Reply>): Saga<Own | undefined>;
}

interface NewThing<Values, Before, Reply> extends Tries<Values, Before, Reply> {
  origin: string | undefined;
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
  private readonly unanswered: Set<NewThing<Values, Before, Reply>>;
  private readonly turns = new Turns();

  /** With a name it remembers through a trip to the login page, from which a form comes back. */
  constructor(private readonly name?: string) {
    this.unanswered = new Set(name ? recall(name) : []);
  }

  /** Whoever leaves a form before its answer may ask for the same again: one thing is meant, too. */
  *make<Own extends Reply>(creation: Creation<Values, Before, Reply, Own>): Saga<Own> {
    const { values, origin, getBefore } = creation;
    const before = yield* select(getBefore);
    const known = [...this.unanswered].find(
      (thing) =>
        (origin !== undefined && thing.origin === origin) ||
        thing.sent.some((sent) => isEqualWith(sent, values, compareFiles)),
    );
    const thing = known ?? { origin, before, sent: [], others: [] };
    // A form that was left never asks again: the one that asks for the same now may.
    thing.origin = origin;
    try {
      return yield* this.turns.take(thing, () => this.lookOrSend(creation, thing));
    } finally {
      this.keep();
    }
  }

  /** At each change: the next page may start before this one hears that it goes. */
  private keep(): void {
    if (this.name) {
      keepInTab(this.name, this.unanswered);
    }
  }

  private *lookOrSend<Own extends Reply>(
    creation: Creation<Values, Before, Reply, Own>,
    thing: NewThing<Values, Before, Reply>,
  ): Saga<Own> {
    const isSent = thing.sent.length > 0;
    thing.sent = [...thing.sent, creation.values];
    this.unanswered.add(thing);
    this.keep();
    const found = isSent ? yield* creation.find(thing) : undefined;
    const reply = found ?? (yield* this.send(creation, thing));
    this.unanswered.delete(thing);
    for (const other of this.unanswered) {
      other.others = [...other.others, reply];
    }
    return reply;
  }

  private *send<Own extends Reply>(
    { send, mayBeMade = isSilence, find }: Creation<Values, Before, Reply, Own>,
    thing: NewThing<Values, Before, Reply>,
  ): Saga<Own> {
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
