import { delay, put } from "redux-saga/effects";
import { datetimeActions } from "../../core/clock/actions.ts";
import { add, now, startOf } from "../../core/dates/dates.ts";
import { always, every, sagaGroup } from "../saga/sagaGroup.ts";

const update = () =>
  put(datetimeActions.update({ dateTs: startOf(now(), "day"), timeTs: startOf(now(), "minute") }));

export const datetimeSaga = sagaGroup("datetime", () => ({
  updateTime: always(function* () {
    for (;;) {
      yield update();
      const time = now();
      yield delay(add(startOf(time, "minute"), 1, "minute") - time);
    }
  }),

  forceUpdate: every(datetimeActions.forceDatetimeUpdate, function* () {
    yield update();
  }),
}));
