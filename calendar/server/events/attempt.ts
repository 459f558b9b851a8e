import { SagaErrorReporter } from "../../core/monitoring/log/SagaErrorReporter.ts";
import type { Saga } from "../saga/effects.ts";

const reporter = new SagaErrorReporter("events");

/** A step whose failure is reported under its own name, and ends nothing but itself. */
export function* attempt<Result>(
  method: string,
  step: () => Saga<Result>,
): Saga<Result | undefined> {
  try {
    return yield* step();
  } catch (error) {
    reporter.send(method, error);
    return undefined;
  }
}
