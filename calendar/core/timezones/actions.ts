/*
 * Makes the actions that ask for the time zones and deliver them.
 */
import { actions, emptyPayload, offline } from "../store/actions.ts";
import type { TimezoneFields } from "./TimezoneRecord.ts";

/**
 * Made first, because `getTimezones` wraps this network action.
 */
const variants = actions("Timezones", { getTimezonesNetwork: emptyPayload });

export const timezonesActions = {
  ...variants,
  ...actions("Timezones", {
    getTimezones: () => offline(variants.getTimezonesNetwork()),
    getTimezonesSuccess: (timezones: readonly TimezoneFields[]) => ({ timezones }),
  }),
};
