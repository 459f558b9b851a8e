/*
 * Loads the holidays of a period after a short pause and puts them into the store.
 */
import { delay, put } from "redux-saga/effects";
import { holidaysActions } from "../../core/holidays/actions.ts";
import { call } from "../saga/effects.ts";
import { latest, sagaGroup } from "../saga/sagaGroup.ts";
import { HolidaysApi } from "./accountApis.ts";

/** Who leafs on within this time needs no answer for the period before. */
const LEAFING = 200;

export const holidaysSaga = sagaGroup("holidays", (client) => {
  const api = new HolidaysApi(client);
  return {
    getHolidaysNetwork: latest(holidaysActions.getHolidaysNetwork, function* ({ payload }) {
      // Stands before the request: a newer action within these 200 ms ends the run here, and
      // nothing is sent for its period.
      yield delay(LEAFING);
      const { holidays } = yield* call(() => api.getHolidays(payload));
      yield put(holidaysActions.getHolidaysSuccess(holidays));
    }),
  };
});
