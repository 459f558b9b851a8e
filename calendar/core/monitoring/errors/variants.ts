/*
 * Holds the settings in which two pages differ; the curtain's is a function, so each call takes
 * the current time.
 */
import type { Variant } from "./errorCounter.ts";

const DAY = 86_400_000;

export const calendarVariant: Variant = {
  clientLimit: -1,
  sendsEmptyAdditional: true,
  settings: { referrer: false },
};

/** For pages that stay open for long. */
export const curtainVariant = (): Variant => ({
  clientLimit: 1000,
  sendsEmptyAdditional: false,
  settings: {
    referrer: true,
    loggedin: false,
    pageMaxAge: 10 * DAY,
    initTimestamp: Date.now(),
  },
});
