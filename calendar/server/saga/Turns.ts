import { noop } from "es-toolkit";
import { call, type Saga } from "./effects.ts";

/** Steps that concern one thing go one after the other, in the order in which they were asked for. */
export class Turns {
  private readonly last = new Map<number | object | string, Promise<void>>();

  /** The step hears whether it had to wait: then what it was asked with may be out of date. */
  *take<Result>(
    id: number | object | string,
    step: (hasWaited: boolean) => Saga<Result>,
  ): Saga<Result> {
    const before = this.last.get(id);
    let end = () => {};
    const turn = new Promise<void>((resolve) => {
      end = resolve;
    });
    this.last.set(id, turn);
    try {
      if (before) {
        yield* call(() => before);
      }
      return yield* step(before !== undefined);
    } finally {
      end();
      if (this.last.get(id) === turn) {
        this.last.delete(id);
      }
    }
  }

  /**
   * For requests that may be repeated. A hidden page may be gone the next moment: one that still
   * waits is sent at once, and in its turn again, since the one before may come late.
   */
  *send(id: number | string, send: () => Promise<unknown>): Saga {
    let early: Promise<unknown> | undefined;
    const sendEarly = () => {
      early = send().catch(noop);
    };
    // At the window: only there editors have saved by now what was being typed.
    window.addEventListener("visibilitychange", sendEarly, { once: true });
    yield* this.take(id, function* () {
      window.removeEventListener("visibilitychange", sendEarly);
      // It may come late, too: after the next one.
      yield* call(() => early);
      yield* call(send);
    });
  }
}
