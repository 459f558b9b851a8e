/*
 * Keeps the schedule's range of days with its loading flags, the day at the top and the info on
 * the person shown. Each handler gives back only the fields that change. Start and Done actions
 * frame a request, and Success between them brings the bounds.
 */
import { add, now, startOf } from "../dates/dates.ts";
import { roomCardActions } from "../people/actions.ts";
import type { ActionOf } from "../store/actions.ts";
import { createMergeReducer } from "../store/createReducer.ts";
import { scheduleActions } from "./actions.ts";
import type { ScheduleState } from "./state.ts";

type Actions = ActionOf<typeof scheduleActions> | ActionOf<typeof roomCardActions>;

/**
 * Builds a handler that changes some fields of the range and copies the rest, as the range is one
 * nested object.
 */
const inRange =
  (changes: Partial<ScheduleState["range"]>) =>
  ({ range }: ScheduleState) => ({ range: { ...range, ...changes } });

/**
 * Compares with undefined, so that the time 0 still counts as a bound.
 */
const toDay = (time: number | undefined, present: number) =>
  time === undefined ? present : startOf(time, "day");

/** Made with the store: today is known only once the dates are set. */
export function scheduleReducer() {
  // With today at 10 March the first range runs from 3 March up to, but without, 24 March: 21
  // days.
  const today = startOf(now(), "day");
  return createMergeReducer<ScheduleState, Actions>(
    {
      range: {
        start: add(today, -7, "day"),
        end: add(today, 14, "day"),
        isLoading: false,
        hasFailed: false,
        isBottomLoading: false,
        isTopLoading: false,
        step: 7,
      },
      showDate: today,
      userInfo: null,
      initialLoading: true,
    },
    {
      // The range and the top day aren't reset here; only the flag goes up again.
      [scheduleActions.dispose.type]: () => ({ initialLoading: true }),
      [scheduleActions.updateRange.type]: () => ({ initialLoading: false }),
      [scheduleActions.updateRangeStart.type]: inRange({ isLoading: true, hasFailed: true }),
      [scheduleActions.updateRangeDone.type]: inRange({ isLoading: false }),
      // Start raises hasFailed and only this lowers it, so a request that ends without success
      // leaves it raised.
      [scheduleActions.updateRangeSuccess.type]: ({ range }, { start, end }) => ({
        range: {
          ...range,
          start: toDay(start, range.start),
          end: toDay(end, range.end),
          hasFailed: false,
        },
      }),
      [scheduleActions.extendRangeUpStart.type]: inRange({ isTopLoading: true }),
      [scheduleActions.extendRangeUpDone.type]: inRange({ isTopLoading: false }),
      // Taken as it comes, without rounding to a day: the sender must pass a day's first moment.
      [scheduleActions.extendRangeUpSuccess.type]: (state, { start }) => inRange({ start })(state),
      [scheduleActions.extendRangeDownStart.type]: inRange({ isBottomLoading: true }),
      [scheduleActions.extendRangeDownDone.type]: inRange({ isBottomLoading: false }),
      [scheduleActions.extendRangeDownSuccess.type]: (state, { end }) => inRange({ end })(state),
      // The same day yields no change.
      [scheduleActions.setShowDate.type]: (state, { payload: { showDate } }) =>
        showDate === state.showDate ? undefined : { showDate },
      [scheduleActions.clearUserInfo.type]: () => ({ userInfo: null }),
      [roomCardActions.getUserOrResourceInfoSuccess.type]: (_, { payload: { info } }) => ({
        userInfo: info,
      }),
    },
  );
}
