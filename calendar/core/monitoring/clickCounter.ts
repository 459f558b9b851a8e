import { settings } from "../../../settings.ts";

/** A module of its own: so the build leaves the other settings out of the pages' inline scripts. */
export const { clickCounter } = settings.monitoring;
