import { attempt } from "../../viewer/attempt.ts";

/**
 * Work on the page that yields wherever it turns from writing to reading, or back. Several can take
 * turns then: the page is laid out once for all of them, not once for each.
 */
export type Turns<Result = void> = Generator<void, Result>;

/** One piece of work alone, without a break. */
export function finish<Result>(work: Turns<Result>): Result {
  let turn = work.next();
  while (!turn.done) {
    turn = work.next();
  }
  return turn.value;
}

const waiting: Turns[] = [];

/** With all others that are asked for in the same task, before anybody sees the page. */
export function finishTogether(work: Turns): void {
  if (waiting.push(work) === 1) {
    queueMicrotask(() => {
      let left = waiting.splice(0);
      while (left.length > 0) {
        left = left.filter((each) => attempt(() => each.next())?.done === false);
      }
    });
  }
}
