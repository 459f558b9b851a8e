/*
 * Keeps the starts of the current day and minute, which an update replaces together; a forced
 * update has no entry here.
 */
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { datetimeActions } from "./actions.ts";
import type { DatetimeState } from "./state.ts";

export const datetimeReducer = createReducer<DatetimeState, ActionOf<typeof datetimeActions>>(
  { date: null, time: null },
  {
    [datetimeActions.update.type]: (_, { dateTs, timeTs }) => ({ date: dateTs, time: timeTs }),
  },
);
