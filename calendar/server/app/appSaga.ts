/*
 * Ties the page to its host and starts what the application needs once it is mounted. Mounting
 * removes the splash screen, sets off the first loads and invitations, counts the visit and opens
 * the bridge. Through that bridge come the network's state and the back button, and back go the
 * messages about the offline copy.
 */
import { delay, put } from "redux-saga/effects";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { appActions } from "../../core/app/actions.ts";
import { BridgeManager, exposeBridgeManager } from "../../core/bridge/BridgeManager.ts";
import { sendCacheReady, sendFatalError } from "../../core/bridge/messages.ts";
import { eventActions } from "../../core/events/actions.ts";
import { layersActions } from "../../core/layers/actions.ts";
import { own } from "../../core/own.ts";
import { flush } from "../../core/persistence/flush.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { page } from "../../core/runtime/page.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import { getUserInfo } from "../../core/settings/selectors.ts";
import { appStatusActions } from "../../core/status/actions.ts";
import { isOffline } from "../../core/status/selectors.ts";
import { timezonesActions } from "../../core/timezones/actions.ts";
import { AppApi } from "../account/accountApis.ts";
import { call, select, take } from "../saga/effects.ts";
import { follow } from "../saga/follow.ts";
import { always, every, latest, sagaGroup } from "../saga/sagaGroup.ts";
import { removeInvalidDateParamFromUrl, removeTouchParamFromURL } from "./fixUrlParams.ts";

/** Other kinds of accounts are counted under their own names. */
const userTypes = { common: "обычный", kbt: "кбт" };

/**
 * A touch device in a plain browser has neither kind of appType and ends in the default.
 */
function getPlatform(): string {
  const { appType } = Environment;
  switch (appType) {
    case "ios":
    case "android":
      return `Мобильное приложение ${appType}`;
    case "macos":
    case "windows":
      return `Настольное приложение ${appType}`;
    default:
      return "Браузер";
  }
}

export const appSaga = sagaGroup("app", (client) => {
  const api = new AppApi(client);
  return {
    removeTouchParamFromURL: always(() => call(removeTouchParamFromURL)),
    removeInvalidDateParamFromUrl: always(() => call(removeInvalidDateParamFromUrl)),

    handleAppMount: every(appActions.handleAppMount, function* () {
      if (page.splashScreen?.isExist()) {
        page.splashScreen.remove();
      }
      yield put(timezonesActions.getTimezones());
      yield put(eventActions.handleEventInvitation());
      yield put(layersActions.handleLayerInvitation());
      yield put(settingsActions.ensureSettingsLoaded());
      const { type = "" } = AppConfig.user;
      // "common" is sent as "обычный"; a type that the table lacks is sent under its own name.
      AnalyticsCounter.send(["Тип пользователя", own(userTypes, type) ?? type]);
      // In a desktop browser neither condition holds: the bridge isn't exposed, and no platform is
      // counted.
      if (Environment.isTouch || Environment.isDesktopApp) {
        exposeBridgeManager();
        AnalyticsCounter.send(["Платформа", getPlatform()]);
      }
    }),

    /** What the host has said while the page started counts, too. */
    watchOnlineStatus: latest(appActions.handleAppMount, function* () {
      if (Environment.isStaticPageInMobileApp) {
        yield* follow<boolean>(
          (tell) => BridgeManager.registerChangeOnlineStatusHandler(tell),
          function* (offline) {
            // Passes on changes alone. Repeating "online" would set off another background load of
            // events in appStatusSaga.
            if (offline !== (yield* select(isOffline))) {
              yield put(appStatusActions.changeNetworkStatus({ offline }));
            }
          },
        );
      }
    }),

    registerBackButtonHandler: every(appActions.registerBackButtonHandler, ({ handler, isLast }) =>
      call(BridgeManager.registerBackButtonHandler, handler, isLast),
    ),
    unregisterBackButtonHandler: every(appActions.unregisterBackButtonHandler, ({ handler }) =>
      call(BridgeManager.unregisterBackButtonHandler, handler),
    ),

    /** The host closes the page as soon as it hears: by then all must be stored. */
    offlineDataUpdate: every(appActions.offlineDataUpdate, function* () {
      try {
        yield put(eventActions.updateOfflineData());
        // Either outcome ends the wait. After a failed load the host is still told that the copy
        // is ready, since what was stored before can serve.
        yield* take(eventActions.updateOfflineDataSuccess, eventActions.updateOfflineDataFailure);
        yield delay(1000);
        // Must be finished before the message below, after which the host may close the page and
        // cut off any writing.
        yield* call(flush);
        sendCacheReady();
      } catch (error) {
        // The host waits for one of two messages, so a failure on the way has to be told as well;
        // the error is then thrown on.
        sendFatalError();
        throw error;
      }
    }),

    createSubscription: every(appActions.createSubscription, function* ({ payload }) {
      // The uid is read when the action comes, not when the group is built.
      const { uid } = yield* select(getUserInfo);
      yield* call(() => api.createSubscription(payload, uid));
    }),
  };
});
