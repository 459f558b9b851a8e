import { rum } from "../rum.ts";
import { ErrorLogger } from "./ErrorLogger.ts";

/** Reports failures of one group of sagas. */
export class SagaErrorReporter {
  constructor(private readonly group: string) {}

  /** What the server has refused was reported with its reply: only exceptions are news. */
  send(method: string, error: unknown): void {
    if (!(error instanceof Error)) {
      return;
    }
    const { message, stack } = error;
    ErrorLogger.error("saga", {
      name: `${this.group}__${method}`,
      message: message || String(error),
      stack,
    });
    rum.logError(
      {
        type: "saga",
        block: this.group,
        method,
        level: rum.ERROR_LEVEL.ERROR,
        page: window.location.pathname,
      },
      error,
    );
  }
}
