import { SagaErrorReporter } from "../../core/monitoring/log/SagaErrorReporter.ts";
import type { Saga } from "../saga/effects.ts";
import { ShownFailure } from "../saga/showFailure.ts";

const reporter = new SagaErrorReporter("events");

/** A step whose failure is reported under its own name, and ends nothing but itself. */
export function* attempt<Result>(
  method: string,
  step: () => Saga<Result>,
): Saga<Result | undefined> {
  try {
    return yield* step();
  } catch (failure) {
    reporter.send(method, failure instanceof ShownFailure ? failure.error : failure);
    return undefined;
  }
}
