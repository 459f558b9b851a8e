import type { Effect } from "redux-saga/effects";
import * as effects from "redux-saga/effects";
import type { ActionOf } from "../../core/store/actions.ts";
import type { CalendarState } from "../../core/store/state.ts";

/** A saga, or a step of one: `yield*` gives its result with its type. */
export type Saga<Result = void> = Generator<Effect, Result, unknown>;

type ResultOf<Returned> =
  Returned extends Generator<unknown, infer Result, never> ? Result : Awaited<Returned>;

/** The library hands back what the effect describes: only here is it taken at its word. */
function* run<Result>(effect: Effect): Saga<Result> {
  return (yield effect) as Result;
}

export const call = <Args extends unknown[], Returned>(
  step: (...args: Args) => Returned,
  ...args: Args
): Saga<ResultOf<Returned>> => run(effects.call(step as (...args: unknown[]) => unknown, ...args));

export const select = <Args extends unknown[], Result>(
  selector: (state: CalendarState, ...args: Args) => Result,
  ...args: Args
): Saga<Result> => run(effects.select(selector as (...args: unknown[]) => unknown, ...args));

export const getContext = <Result>(key: string): Saga<Result> => run(effects.getContext(key));

interface Creator {
  readonly type: string;
  (...args: never[]): unknown;
}

/** The next action of any of these creators. */
export const take = <Creators extends Creator[]>(
  ...creators: Creators
): Saga<ActionOf<{ one: Creators[number] }>> => run(effects.take(creators.map(({ type }) => type)));

/** The next action that passes the test. */
export const takeMatching = <Action extends { type: string }>(
  matches: (action: { type: string }) => boolean,
): Saga<Action> => run(effects.take(matches));
