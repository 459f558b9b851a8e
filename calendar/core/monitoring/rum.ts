import { ERROR_LEVEL } from "./errors/errorLevel.ts";
import type { NormalizedError } from "./errors/types.ts";
import { deliverTimings } from "./timing/timingDelivery.ts";

/** Missing where a page runs without monitoring: nobody then notices a report. */
const library = globalThis.window?.Zq?.Rum;
if (library) {
  deliverTimings(library);
}
let isHeroSent = false;

/** The only way to the monitoring library for the application's code. */
export const rum = {
  ERROR_LEVEL,

  logError(fields: NormalizedError, error?: unknown): void {
    library?.logError?.(fields, error);
  },

  /** For the first screen whose main element is there; later calls do nothing. */
  sendHeroElement(): void {
    if (!isHeroSent) {
      isHeroSent = true;
      library?.sendHeroElement?.();
    }
  },
};
