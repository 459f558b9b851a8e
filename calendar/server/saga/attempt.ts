import { SagaErrorReporter } from "../../core/monitoring/log/SagaErrorReporter.ts";
import type { Saga } from "./effects.ts";
import { ShownFailure } from "./showFailure.ts";

/** For steps of one group whose failure is reported under their own names, and ends only them. */
export function makeAttempt(group: string) {
  const reporter = new SagaErrorReporter(group);
  return function* attempt<Result>(
    method: string,
    step: () => Saga<Result>,
  ): Saga<Result | undefined> {
    try {
      return yield* step();
    } catch (failure) {
      reporter.send(method, failure instanceof ShownFailure ? failure.error : failure);
      return undefined;
    }
  };
}
