import { pickBy } from "es-toolkit";
import type { Action } from "redux";
import { put } from "redux-saga/effects";
import type { CalendarState } from "../../core/store/state.ts";
import { type Saga, select } from "./effects.ts";
import { Turns } from "./Turns.ts";

interface Edit<Params> {
  /** Of the thing that is edited. */
  id: number | string;
  oldParams: Params;
  newParams: Params;
  send(): Promise<unknown>;
  /** The thing as it is on screen. */
  getShown(state: CalendarState): { get(name: string): unknown } | undefined;
  takeBack(params: Partial<Params>): Action<string>;
}

/** Edits of one thing that aren't answered yet. */
interface Pending<Params> {
  count: number;
  /** What the server has in the fields that they change. */
  saved: Partial<Params>;
}

/**
 * Edits of one thing reach the server in the order in which they were made, so that the last one
 * holds. What a refused one has written goes back to what the server has, unless a newer edit
 * stands there by now.
 */
export class Edits<Params extends object> {
  private readonly turns = new Turns();
  private readonly things = new Map<number | string, Pending<Params>>();

  *send({ id, oldParams, newParams, send, getShown, takeBack }: Edit<Params>): Saga {
    const pending = this.things.get(id) ?? { count: 0, saved: {} };
    this.things.set(id, pending);
    pending.count += 1;
    pending.saved = { ...oldParams, ...pending.saved };
    try {
      yield* this.turns.send(id, send);
      // What follows from the change, such as a new place, is known to the next edit alone.
      const others = pickBy(pending.saved, (_, name) => !(name in oldParams));
      pending.saved = { ...others, ...newParams };
    } catch (error) {
      const shown = yield* select(getShown);
      const before = { ...oldParams, ...pending.saved };
      const isBack = makeIsBack((name) => shown?.get(name), oldParams, newParams);
      yield put(takeBack(pickBy(before, (_, name) => isBack(String(name)))));
      throw error;
    } finally {
      pending.count -= 1;
      if (pending.count === 0) {
        this.things.delete(id);
      }
    }
  }
}

/**
 * Tells the fields that a refused edit gives back: those that still hold what it wrote. What only
 * followed from it, such as the item's new place, goes back with the whole edit.
 */
function makeIsBack(getShown: (name: string) => unknown, oldParams: object, newParams: object) {
  const isShown = (name: string) =>
    (getShown(name) ?? null) === (Reflect.get(newParams, name) ?? null);
  const isWhole = Object.keys(newParams).every(isShown);
  return (name: string) => name in oldParams && (name in newParams ? isShown(name) : isWhole);
}
