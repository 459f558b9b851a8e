import type { Location } from "../../core/router/appHistory.ts";
import { parseQuery } from "../../core/router/queryParams.ts";
import { areValuesCarried } from "../create/carriedValues.ts";
import { readEventPageAddress } from "../page/eventPageAddress.ts";

/** Whether the next address takes the place of the form that is shown. */
export function leavesForm(current: Location, next: Location): boolean {
  // The full form goes on with what the short one holds.
  if (areValuesCarried() && "moreParams" in parseQuery(next.search)) {
    return false;
  }
  const [shown, wanted] = [readEventPageAddress(current), readEventPageAddress(next)];
  return (
    current.pathname !== next.pathname ||
    !Object.is(shown.eventId, wanted.eventId) ||
    shown.recurrenceAsOccurrence !== wanted.recurrenceAsOccurrence
  );
}
