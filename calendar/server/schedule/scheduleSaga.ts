/*
 * Keeps a window of days loaded for the schedule's list. Init, a changed address and changed
 * layers lead to the same jump, `updateRangeWithShowDate`, which works out a window around the
 * show date and leaves the loading to `updateRange`. Extensions go through `extend`, which adds
 * one step at one end. The window lives in the store and is read anew where it is needed, as runs
 * of different watchers can overlap: `latest` ends only the older run of its own watcher.
 */
import { all, put } from "redux-saga/effects";
import { add, startOf } from "../../core/dates/dates.ts";
import { eventActions } from "../../core/events/actions.ts";
import type { Person } from "../../core/grid/gridPerson.ts";
import { layersActions } from "../../core/layers/actions.ts";
import { roomCardActions } from "../../core/people/actions.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { locationChange } from "../../core/router/routerReducer.ts";
import { getShowDate } from "../../core/router/selectors.ts";
import { Session } from "../../core/runtime/session.ts";
import { SCHEDULE_ROUTE, scheduleActions } from "../../core/schedule/actions.ts";
import {
  getScheduleDays,
  getScheduleEventsCount,
  getSchedulePerson,
  getScheduleRange,
  getScheduleShowDate,
  isOwnSchedule,
  isScheduleInitialLoading,
} from "../../core/schedule/selectors.ts";
import { isScheduleRoute } from "../../core/settings/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { loadEvents, tellEnd } from "../events/shownEvents.ts";
import { type Saga, select } from "../saga/effects.ts";
import { runWhenSelected } from "../saga/runWhenSelected.ts";
import { every, latest, sagaGroup } from "../saga/sagaGroup.ts";

/** The page may not know the user's address, as others' are named without one. */
const isUser = ({ login, email }: Person) =>
  login === Session.login || (email !== undefined && email === Session.email);

/**
 * One end of the window with the actions that tell of its loading, so that `extend` serves both
 * ends with the same code.
 */
interface Extension {
  edge: "start" | "end";
  begin: typeof scheduleActions.extendRangeUpStart | typeof scheduleActions.extendRangeDownStart;
  succeed:
    | typeof scheduleActions.extendRangeUpSuccess
    | typeof scheduleActions.extendRangeDownSuccess;
  end: typeof scheduleActions.extendRangeUpDone | typeof scheduleActions.extendRangeDownDone;
}

const up: Extension = {
  edge: "start",
  begin: scheduleActions.extendRangeUpStart,
  succeed: scheduleActions.extendRangeUpSuccess,
  end: scheduleActions.extendRangeUpDone,
};

const down: Extension = {
  edge: "end",
  begin: scheduleActions.extendRangeDownStart,
  succeed: scheduleActions.extendRangeDownSuccess,
  end: scheduleActions.extendRangeDownDone,
};

/** Days that didn't come are not shown as free: then the window stays as it was. Gives the error. */
function* extend({ edge, begin, succeed, end }: Extension): Saga<unknown> {
  const { step, [edge]: present } = yield* select(getScheduleRange);
  // With a step of 7, a start of 3 June gives 27 May, and an end of 17 June gives 24 June. Upwards
  // `next` is the earlier of the two days, so the load below has to sort them.
  const next = add(present, edge === "start" ? -step : step, "day");
  yield put(begin());
  try {
    const error = yield* loadEvents({
      start: Math.min(present, next),
      end: Math.max(present, next),
    });
    // The list may have jumped elsewhere meanwhile.
    if (!error && (yield* select(getScheduleRange))[edge] === present) {
      // If a jump has set the start to 13 July while the week before 3 June was loading,
      // succeeding here would pull it back to 27 May, with days in between that nobody has loaded.
      yield put(succeed(next));
    }
    // Returned and not thrown: within `all` a throw would cancel the extension at the other end.
    return error;
  } finally {
    // Reached after an error and after a cancellation by a newer action too, so that the end
    // doesn't go on showing as loading.
    yield put(end());
  }
}

const isShowDateOutside = (state: CalendarState) =>
  !getScheduleDays(state).some(({ start }) => start === getScheduleShowDate(state));

/**
 * A count of zero says nothing while a load is still running; without the first test that load
 * would be started over.
 */
const isEmpty = (state: CalendarState) =>
  !getScheduleRange(state).isLoading && getScheduleEventsCount(state) === 0;

function* recentreWhen(isLost: (state: CalendarState) => boolean): Saga {
  // During the initial load nothing is asked for, whatever `isLost` would say, since init itself
  // asks for the window around the show date.
  if (!(yield* select(isScheduleInitialLoading)) && (yield* select(isLost))) {
    yield put(scheduleActions.updateRangeWithShowDate());
  }
}

export const scheduleSaga = sagaGroup("schedule", () => ({
  handleScheduleInit: every(scheduleActions.init, function* () {
    // The order matters from here on: the address is cleaned first, then the show date is taken
    // from it, and only then is the window worked out from that date.
    const named = yield* select(getSchedulePerson);
    if (named && isUser(named)) {
      appHistory.replace(SCHEDULE_ROUTE);
      // The day has gone from the address with the name.
      yield put(scheduleActions.setShowDate(yield* select(getShowDate)));
    }
    yield put(scheduleActions.updateRangeWithShowDate());
    // Read again, since the address may have lost its name above: for the user's own schedule
    // there is then no person, and the card's data is cleared.
    const person = yield* select(getSchedulePerson);
    yield put(
      person
        ? roomCardActions.getUserOrResourceInfo({ ...person })
        : scheduleActions.clearUserInfo(),
    );
  }),

  updateRange: latest(scheduleActions.updateRange, function* (wanted) {
    const present = yield* select(getScheduleRange);
    // An end that isn't given stays where it is, so the action without either loads the present
    // window again.
    const { start = present.start, end = present.end } = wanted;
    yield put(scheduleActions.updateRangeStart());
    try {
      yield* tellEnd(yield* loadEvents({ start, end }));
      yield put(scheduleActions.updateRangeSuccess(start, end));
    } finally {
      yield put(scheduleActions.updateRangeDone());
    }
  }),

  extendRangeUp: latest(scheduleActions.extendRangeUp, function* () {
    yield* tellEnd(yield* extend(up));
  }),
  extendRangeDown: latest(scheduleActions.extendRangeDown, function* () {
    yield* tellEnd(yield* extend(down));
  }),
  /** Days that came stay, though those at the other end didn't. */
  extendRange: latest(scheduleActions.extendRange, function* () {
    // The results come in the order of the calls. If both ends fail, only the upper one's error is
    // passed on, and the user gets one notice instead of two.
    const errors = (yield all([extend(up), extend(down)])) as unknown[];
    yield* tellEnd(errors.find(Boolean));
  }),

  /** A jump loads anew around the day, as far as one extension to both sides. */
  updateRangeWithShowDate: latest(scheduleActions.updateRangeWithShowDate, function* () {
    const { step } = yield* select(getScheduleRange);
    const showDate = yield* select(getScheduleShowDate);
    const start = add(startOf(showDate, "day"), -step, "day");
    // For 20 July and a step of 7 this asks for 13 to 27 July. As `updateRange` keeps only its
    // latest run, a second jump ends the load of the first.
    yield put(scheduleActions.updateRange(start, add(start, 2 * step, "day")));
  }),

  recentreAfterLayerChange: latest(
    [layersActions.toggleLayerSuccess, eventActions.getEventsForLayerSuccess],
    runWhenSelected(isScheduleRoute, () => recentreWhen(isShowDateOutside)),
  ),

  handleShowDateChange: latest(
    locationChange,
    runWhenSelected(isScheduleRoute, function* ({ payload }: ReturnType<typeof locationChange>) {
      // The list itself has written the day at its top into the address.
      if (payload.location.schedule) {
        return;
      }
      // The date comes from the action's own location. It has to be set before the check, which
      // compares the loaded days with the date in the store.
      yield put(scheduleActions.setShowDate(getShowDate({ router: payload })));
      yield* recentreWhen((state) => isShowDateOutside(state) || isEmpty(state));
    }),
  ),

  /** Of another person only times are loaded; what has a name can be read in whole. */
  loadActiveIntervalDetails: latest(eventActions.setActiveEvent, function* ({ event }) {
    const { id: eventId, instanceStartTs, name, isInterval } = event;
    // An event read in whole is no longer an interval, so choosing it again sends no second
    // request.
    if (eventId !== null && name && isInterval && !(yield* select(isOwnSchedule))) {
      yield put(
        eventActions.getEvent({ eventId, instanceStartTs }, { oldEvent: event, save: true }),
      );
    }
  }),
}));
