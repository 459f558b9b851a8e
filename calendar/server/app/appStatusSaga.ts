/*
 * Keeps the server's status fresh and its notices on screen in step with it. Starting takes the
 * status that came with the page, then a loop asks anew every three minutes while there is a
 * network.
 */
import { delay, put } from "redux-saga/effects";
import { MINUTE } from "../../core/dates/dates.ts";
import { gridActions } from "../../core/grid/actions.ts";
import {
  hideNotification,
  showServerNotification,
} from "../../core/notifications/notifications.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Session } from "../../core/runtime/session.ts";
import { appStatusActions } from "../../core/status/actions.ts";
import { getNotifications, isOffline } from "../../core/status/selectors.ts";
import { AppStatusApi } from "../account/accountApis.ts";
import { call, select } from "../saga/effects.ts";
import { every, latest, sagaGroup } from "../saga/sagaGroup.ts";

const POLL_PERIOD = 3 * MINUTE;

export const appStatusSaga = sagaGroup("appStatus", (client) => {
  const api = new AppStatusApi(client);
  return {
    startGettingStatus: latest(appStatusActions.startGettingStatus, function* () {
      // The first one has come with the page.
      yield put(appStatusActions.getStatus(AppConfig));
      for (;;) {
        yield delay(POLL_PERIOD);
        // Offline, the turn is skipped but the loop lives on, so polling resumes by itself.
        if (!(yield* select(isOffline))) {
          yield put(appStatusActions.getStatus());
        }
      }
    }),

    getStatus: every(appStatusActions.getStatus, function* ({ status: known }) {
      // A status handed in saves the request. An empty answer counts as {}, which withdraws the
      // notices listed so far.
      const status = known ?? (yield* call(() => api.getStatus())) ?? {};
      const { notifications = [] } = status;
      // Not those on screen: what the user has closed stays closed.
      const shown = yield* select(getNotifications);
      for (const notification of notifications.filter(({ uid }) => !shown.includes(uid))) {
        yield put(showServerNotification(notification));
      }
      // With a and b listed and b and c in the answer, c was shown above and a is hidden here.
      for (const uid of shown.filter((each) => !notifications.some((one) => one.uid === each))) {
        yield put(hideNotification(uid));
      }
      // Comes last, as it replaces the list that the comparison above relies on.
      yield put(appStatusActions.getStatusSuccess(status));
    }),

    changeNetworkStatus: latest(appStatusActions.changeNetworkStatus, function* ({ offline }) {
      if (!offline && Environment.isStaticPageInMobileApp && Session.eventsDynamicUpdate) {
        yield put(gridActions.loadEventsInBackground());
      }
    }),
  };
});
