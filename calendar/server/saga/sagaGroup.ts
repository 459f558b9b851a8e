import { cancelled, type Effect, fork, takeEvery, takeLatest, throttle } from "redux-saga/effects";
import { SagaErrorReporter } from "../../core/monitoring/log/SagaErrorReporter.ts";
import type { ActionOf } from "../../core/store/actions.ts";
import type { ModelClient } from "../models/ModelClient.ts";
import { getContext, type Saga } from "./effects.ts";
import { ShownFailure } from "./showFailure.ts";

type AnyAction = { type: string };
type Handler<Action> = (action: Action) => Saga<unknown>;

/** What a group does: at an action, or by itself from its start on. */
export interface Watcher {
  start(handle: Handler<AnyAction>): Effect;
  handler: Handler<never>;
}

interface AnyCreator {
  readonly type: string;
  (...args: never[]): unknown;
}

const toTypes = (creators: AnyCreator | readonly AnyCreator[]): string[] =>
  [creators].flat().map(({ type }) => type);

type ActionFrom<Creators> = Creators extends readonly (infer One)[]
  ? ActionOf<{ one: One }>
  : ActionOf<{ one: Creators }>;

type Watch = <const Creators extends AnyCreator | readonly AnyCreator[]>(
  creators: Creators,
  handler: Handler<ActionFrom<Creators>>,
) => Watcher;

/** Every action starts a run; the runs go on side by side. */
export const every: Watch = (creators, handler) => ({
  start: (handle) => takeEvery(toTypes(creators), handle),
  handler,
});

/** A new action ends the run of the one before: one watcher for all its types. */
export const latest: Watch = (creators, handler) => ({
  start: (handle) => takeLatest(toTypes(creators), handle),
  handler,
});

/** At most one run starts in so many milliseconds; the last action of that time still gets its own. */
export const throttled =
  (milliseconds: number): Watch =>
  (creators, handler) => ({
    start: (handle) => throttle(milliseconds, toTypes(creators), handle),
    handler,
  });

/** Runs from the start of the group on. */
export const always = (handler: () => Saga<unknown>): Watcher => ({
  start: (handle) => fork(handle, { type: "" }),
  handler,
});

/**
 * One domain's sagas over the page's one client. A failure ends the run that it happened in and is
 * reported under its watcher's name; whoever waits for the action's answer is told.
 */
export const sagaGroup = (name: string, watch: (api: ModelClient) => Record<string, Watcher>) =>
  function* group(): Saga {
    const api = yield* getContext<ModelClient>("api");
    const reporter = new SagaErrorReporter(name);
    for (const [method, { start, handler }] of Object.entries(watch(api))) {
      yield start(function* guarded(action) {
        try {
          yield* (handler as Handler<AnyAction>)(action);
        } catch (failure) {
          const isShown = failure instanceof ShownFailure;
          reporter.send(method, isShown ? failure.error : failure);
          reject(action, isShown ? undefined : failure);
        } finally {
          if ((yield cancelled()) as boolean) {
            reject(action);
          }
        }
      });
    }
  };

type Answer = (result?: unknown) => void;
interface Answers {
  reject?: Answer;
  rejectForm?: Answer;
  resolve?: Answer;
}

/** An action that asks is always answered; one that can't be refused gets an empty answer. */
function reject(action: object, error?: unknown): void {
  const { payload, ...own }: Answers & { payload?: Answers } = action;
  const answers = { ...payload, ...own };
  const refuse = answers.reject ?? answers.rejectForm;
  if (refuse) {
    refuse(error);
  } else {
    answers.resolve?.();
  }
}
