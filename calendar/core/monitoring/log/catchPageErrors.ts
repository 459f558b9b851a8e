import { describeScriptFailure } from "../describeScriptFailure.ts";
import { ErrorLogger } from "./ErrorLogger.ts";

/** What scripts of other origins report: nothing to learn from. */
const FOREIGN = "Script error.";
const MOST_FOREIGN = 10;

/** Reports what nobody caught. Takes over from the page's own early handler. */
export function catchPageErrors(): void {
  let foreign = 0;
  window.onerror = (message, url, line, column) => {
    if (message !== FOREIGN || foreign++ < MOST_FOREIGN) {
      ErrorLogger.error("uncaught", { message, url, line, column });
    }
  };
  // Such events don't bubble.
  window.addEventListener(
    "error",
    (event) => {
      const failure = describeScriptFailure(event);
      if (failure) {
        ErrorLogger.error("uncaught", failure);
      }
    },
    true,
  );
  window.addEventListener("unhandledrejection", (event) => {
    const { reason = event } = event;
    const { message = reason, stack }: { message?: unknown; stack?: string } = Object(reason);
    ErrorLogger.error("promise", { message, stack });
  });
}
