/*
 * Makes the actions that ask for holidays and bring them in. The request to the network is an
 * action of its own, which getHolidays wraps.
 */
import { actions, offline, payload } from "../store/actions.ts";
import type { HolidayFields } from "./HolidayRecord.ts";

/** Days are "YYYY-MM-DD". */
export interface HolidaysRequest {
  from: string;
  to: string;
  /** "overrides" leaves out the usual weekends. */
  outMode?: string | undefined;
}

const variants = actions("Holidays", { getHolidaysNetwork: payload<HolidaysRequest>() });

export const holidaysActions = {
  ...variants,
  ...actions("Holidays", {
    // Carries the request twice: as its own payload and inside the network action given to
    // offline.
    getHolidays: (request: HolidaysRequest) => ({
      payload: request,
      ...offline(variants.getHolidaysNetwork(request)),
    }),
    getHolidaysSuccess: (holidays: readonly Partial<HolidayFields>[]) => ({ holidays }),
  }),
};
