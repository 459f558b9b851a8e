/*
 * Keeps the day and the minute in the store in step with the clock: a loop writes them and sleeps
 * until the next minute begins, and an action writes them at once.
 */
import { delay, put } from "redux-saga/effects";
import { datetimeActions } from "../../core/clock/actions.ts";
import { add, now, startOf } from "../../core/dates/dates.ts";
import { always, every, sagaGroup } from "../saga/sagaGroup.ts";

function update(time: number) {
  const [dateTs, timeTs] = [startOf(time, "day"), startOf(time, "minute")];
  return put(datetimeActions.update({ dateTs, timeTs }));
}

export const datetimeSaga = sagaGroup("datetime", () => ({
  updateTime: always(function* () {
    for (;;) {
      const time = now();
      yield update(time);
      // At 10:15:40 this waits 20 seconds, counted from the clock anew in each round, so late
      // wake-ups don't add up.
      yield delay(add(startOf(time, "minute"), 1, "minute") - time);
    }
  }),

  forceUpdate: every(datetimeActions.forceDatetimeUpdate, function* () {
    yield update(now());
  }),
}));
