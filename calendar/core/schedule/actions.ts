/*
 * Defines the actions that move the schedule's range of days, its top day and the info on its
 * user. The reducer stores new bounds on the Success actions only, while Start and Done switch its
 * loading flags.
 */
import { actions, none } from "../store/actions.ts";

export const SCHEDULE_ROUTE = "/schedule";

/** Times are first moments of days; the end is the first one that isn't shown. */
export const scheduleActions = actions("Schedule", {
  init: none,
  dispose: none,
  updateRange: (start?: number, end?: number) => ({ start, end }),
  updateRangeStart: none,
  updateRangeDone: none,
  // A bound left out keeps its present value.
  updateRangeSuccess: (start?: number, end?: number) => ({ start, end }),
  updateRangeWithShowDate: none,
  extendRange: none,
  extendRangeUp: none,
  extendRangeUpStart: none,
  extendRangeUpDone: none,
  extendRangeUpSuccess: (start: number) => ({ start }),
  extendRangeDown: none,
  extendRangeDownStart: none,
  extendRangeDownDone: none,
  extendRangeDownSuccess: (end: number) => ({ end }),
  setShowDate: (showDate: number) => ({ payload: { showDate } }),
  clearUserInfo: none,
});
