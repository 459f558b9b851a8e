import { onVisibilityChange } from "../../core/bridge/onVisibilityChange.ts";
import { isEmbedRoute } from "../../core/embed/selectors.ts";
import { flushFormData } from "../../core/persistence/flush.ts";
import { queryParams } from "../../core/router/queryParams.ts";
import { locationChange } from "../../core/router/routerReducer.ts";
import { Session } from "../../core/runtime/session.ts";
import { isOffline } from "../../core/status/selectors.ts";
import { makeAttempt } from "../saga/attempt.ts";
import { call, select } from "../saga/effects.ts";
import { follow } from "../saga/follow.ts";
import { always, every, sagaGroup } from "../saga/sagaGroup.ts";
import { AuthApi } from "./accountApis.ts";

const attempt = makeAttempt("auth");

function writeUid(): void {
  if (Session.uid) {
    queryParams.update("uid", Session.uid);
  }
}

export const authSaga = sagaGroup("auth", (client) => {
  const api = new AuthApi(client);
  return {
    /** Whoever comes back to a lost login is sent to the login page, and finds the typed text after it. */
    authCheck: always(function* () {
      yield* follow<boolean>(onVisibilityChange, function* (isHidden) {
        // The embeddable page must not lead somebody else's page to the login.
        if (isHidden || (yield* select(isEmbedRoute))) {
          return;
        }
        flushFormData();
        if (!(yield* select(isOffline))) {
          // A device that has just woken up may have no network yet: the next check counts, too.
          yield* attempt("authCheck", () => call(() => api.check()));
        }
      });
    }),

    /** A copied address opens the right one of several accounts. */
    addUidToURL: every(locationChange, () => call(writeUid)),
  };
});
