/*
 * Keeps the rooms of the invite page in step with its address, its filter and new bookings.
 * Changes of the address are written into the state first, and the load then reads day, office and
 * filter from there. Since choosing an office is itself one of the actions that start a load, the
 * other handlers take care not to ask twice. The flag isShown is shared by the handlers and tells
 * a return to the page from a move within it.
 */
import { cancelled, put } from "redux-saga/effects";
import { toDateText } from "../../core/dates/dates.ts";
import { eventActions } from "../../core/events/actions.ts";
import { inviteActions } from "../../core/invite/actions.ts";
import {
  getInviteFilterString,
  getInviteOfficeId,
  getInviteShowDate,
  getOfficeIdFromQuery,
  isInviteRoute,
} from "../../core/invite/selectors.ts";
import { locationChange } from "../../core/router/routerReducer.ts";
import { getShowDate } from "../../core/router/selectors.ts";
import { getUserInfo } from "../../core/settings/selectors.ts";
import { call, select } from "../saga/effects.ts";
import { runWhenSelected } from "../saga/runWhenSelected.ts";
import { always, every, latest, sagaGroup } from "../saga/sagaGroup.ts";
import { showFailure } from "../saga/showFailure.ts";

export const inviteSaga = sagaGroup("invite", (client) => {
  /** While it isn't, the page hears of no new bookings. */
  let isShown = false;

  return {
    /** One watcher, so that only the newest choice of office, day and filter is shown. */
    getResourcesSchedule: latest(
      [inviteActions.getResourcesSchedule, inviteActions.changeOffice, inviteActions.updateFilter],
      showFailure(function* () {
        // Read once, when the load begins: the success carries the same day and office as the
        // query, whatever is chosen meanwhile.
        const date = yield* select(getInviteShowDate);
        const officeId = yield* select(getInviteOfficeId);
        const filter = [yield* select(getInviteFilterString)];
        const query = { date: toDateText(date), officeId, filter, bookableOnly: false };
        try {
          const { intervals, events } = yield* call(() =>
            client.ask("get-resources-schedule", query),
          );
          if (events) {
            yield put(eventActions.getEventsSuccess({ ...events, from: date, to: date }));
          }
          // One office is asked for, so the first is taken; an answer without offices counts as a
          // success with no rooms.
          const resources = intervals.offices[0]?.resources ?? [];
          yield put(inviteActions.getResourcesScheduleSuccess({ date, officeId, resources }));
        } finally {
          // Whatever ended this load has begun another one.
          if (!(yield cancelled())) {
            // Reached after a failure too, before the error goes on to showFailure.
            yield put(inviteActions.getResourcesScheduleDone());
          }
        }
      }),
    ),

    reloadAfterCreation: every(
      eventActions.createEventSuccess,
      runWhenSelected(isInviteRoute, function* () {
        // Goes through the same watcher as a choice of the user, so it replaces a load that is
        // under way.
        yield put(inviteActions.getResourcesSchedule());
      }),
    ),

    /** The address leads: the left column and the timeline only write into it. */
    handleLocationChange: every(locationChange, function* () {
      // Kept before the flag is overwritten, as the last branch needs the old value.
      const wasShown = isShown;
      isShown = yield* select(isInviteRoute);
      if (!isShown) {
        return;
      }
      const showDate = yield* select(getShowDate);
      const isOtherDay = showDate !== (yield* select(getInviteShowDate));
      if (isOtherDay) {
        // Must come before the actions below, whose load reads the day from the state.
        yield put(inviteActions.setShowDate({ showDate }));
      }
      const officeId = yield* select(getOfficeIdFromQuery);
      // If day and office both change, changeOffice alone starts the one load. If only the day
      // does, or the page is shown again, the load is asked for directly. An address without an
      // office leaves the present one.
      if (officeId && officeId !== (yield* select(getInviteOfficeId))) {
        yield put(inviteActions.changeOffice({ officeId }));
      } else if (isOtherDay || !wasShown) {
        yield put(inviteActions.getResourcesSchedule());
      }
    }),

    initInterface: always(
      runWhenSelected(isInviteRoute, function* () {
        // Without this the next change of address would count as a return and load again, even
        // with the same day and office.
        isShown = true;
        const user = yield* select(getUserInfo);
        const officeId = (yield* select(getOfficeIdFromQuery)) ?? user.officeId;
        yield put(inviteActions.setShowDate({ showDate: yield* select(getShowDate) }));
        // Starts the first load, and so comes after the day is set.
        yield put(inviteActions.changeOffice({ officeId }));
      }),
    ),
  };
});
