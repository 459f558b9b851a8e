/*
 * Collects the loaded holidays in one map by day, adding each answer to what is there.
 */
import { Map as ImmutableMap } from "immutable";
import { parse, startOf } from "../dates/dates.ts";
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { holidaysActions } from "./actions.ts";
import { HolidayRecord } from "./HolidayRecord.ts";
import type { HolidaysState } from "./state.ts";

/** Holidays of other months stay. */
export const holidaysReducer = createReducer<HolidaysState, ActionOf<typeof holidaysActions>>(
  ImmutableMap(),
  {
    // The key is the day's first moment as text, so lookups must start from startOf as well. A day
    // that comes again replaces its old record.
    [holidaysActions.getHolidaysSuccess.type]: (state, { holidays }) =>
      state.merge(
        holidays.map((holiday) => [
          String(startOf(parse(holiday.date), "day")),
          new HolidayRecord(holiday),
        ]),
      ),
  },
);
