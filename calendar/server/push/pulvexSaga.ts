/*
 * Turns messages of the push service into actions that load changed events. Each message goes from
 * the channel client through `follow` to `processPulvexMessage`, which finds a handler by the
 * operation and drops what is no news. A second watcher follows the page's visibility. The two
 * share `isHidden` and `waiting`: handlers gather while the page is hidden, and their actions are
 * put when it is shown.
 */
import type { Action } from "redux";
import { put } from "redux-saga/effects";
import { onVisibilityChange } from "../../core/bridge/onVisibilityChange.ts";
import { eventActions } from "../../core/events/actions.ts";
import { SagaErrorReporter } from "../../core/monitoring/log/SagaErrorReporter.ts";
import { own } from "../../core/own.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Session } from "../../core/runtime/session.ts";
import type { Saga } from "../saga/effects.ts";
import { follow } from "../saga/follow.ts";
import { always, sagaGroup, type Watcher } from "../saga/sagaGroup.ts";
import { PushChannelClient, type PushMessage } from "./PushChannelClient.ts";

interface PushMessageHandler {
  /** The page hears of its own changes, too. */
  isNews(message: PushMessage): boolean;
  /**
   * Also called detached from its handler, so it can't rely on `this`.
   */
  makeAction(): Action<string>;
}

/** By the operation that a message tells of. */
const pushMessageHandlers: Record<string, PushMessageHandler> = {
  "user-events-changed": {
    // A message without a text counts as news. `Object` turns a parsed null into an empty object,
    // so that reading the field doesn't throw; broken JSON does throw, and `processPulvexMessage`
    // catches it.
    isNews: ({ message }) =>
      !message || Object(JSON.parse(message)).connectionId !== Session.connectionId,
    makeAction: eventActions.getModifiedEvents,
  },
};

export const pulvexSaga = sagaGroup("pulvex", (): Record<string, Watcher> => {
  const { pulvex } = AppConfig.urls;
  // Without watchers the line is never opened.
  if (Environment.isMobileApp || !pulvex) {
    return {};
  }
  const reporter = new SagaErrorReporter("pulvex");
  let isHidden = false;
  /** Nobody sees a hidden page: it loads once when it is back. */
  const waiting = new Set<PushMessageHandler>();

  function* processPulvexMessage(message: PushMessage): Saga {
    // A "ping" has no handler: the check below then sees `undefined` and returns.
    const handler = own(pushMessageHandlers, message.operation);
    try {
      if (!handler?.isNews(message)) {
        return;
      }
    } catch (error) {
      reporter.send("processPulvexMessage", error);
      return;
    }
    if (isHidden) {
      // The set holds handlers, not messages, so three changes heard while hidden leave one entry
      // and cause one load.
      waiting.add(handler);
    } else {
      yield put(handler.makeAction());
    }
  }

  return {
    visibilityUpdateWatch: always(() =>
      follow<boolean>(onVisibilityChange, function* (isNowHidden) {
        isHidden = isNowHidden;
        if (!isHidden) {
          // Copied and cleared before the first `put`: a handler that is added during the loop
          // stays for the next time.
          const handlers = [...waiting];
          waiting.clear();
          for (const { makeAction } of handlers) {
            yield put(makeAction());
          }
        }
      }),
    ),

    pulvexUpdateWatch: always(() =>
      follow<PushMessage>(
        (onMessage) =>
          new PushChannelClient(pulvex).subscribe({
            user: Session.uid,
            session: Session.connectionId,
            service: "calendar",
            client: "nira",
            onMessage,
          }),
        processPulvexMessage,
      ),
    ),
  };
});
