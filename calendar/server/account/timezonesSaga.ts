import { put } from "redux-saga/effects";
import { timezonesActions } from "../../core/timezones/actions.ts";
import { call } from "../saga/effects.ts";
import { latest, sagaGroup } from "../saga/sagaGroup.ts";
import { TimezonesApi } from "./accountApis.ts";

export const timezonesSaga = sagaGroup("timezones", (client) => {
  const api = new TimezonesApi(client);
  return {
    /** Not its network variant: offline, too, an earlier answer may be known. */
    getTimezones: latest(timezonesActions.getTimezones, function* () {
      yield put(timezonesActions.getTimezonesSuccess(yield* call(() => api.getTimezones())));
    }),
  };
});
