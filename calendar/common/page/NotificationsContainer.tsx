/*
 * Draws the notices kept in the store and starts the asking for the server's status once it is
 * mounted. Each notice looks after its own end: a timer, its cross or a click anywhere on it
 * dispatches the same action with its uid, and the store's shorter list then takes it off the
 * screen.
 */
import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import {
  hideNotification,
  type Notification,
  type NotificationLevel,
} from "../../core/notifications/notifications.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { appStatusActions } from "../../core/status/actions.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Closer } from "../controls/Closer.tsx";
import styles from "./NotificationsContainer.module.css";

/** All notices, the newest below. */
export function NotificationsContainer() {
  const dispatch = useDispatch();
  const notifications = useSelector((state: CalendarState) => state.notifications);
  useEffect(() => {
    // The server has notices of its own.
    dispatch(appStatusActions.startGettingStatus());
  }, [dispatch]);
  return (
    <div
      className={classNames(styles.list, Environment.isTouch && styles.belowHeader)}
      aria-live="polite"
    >
      {notifications.map((notification) => (
        <Notice key={notification.uid} {...notification} />
      ))}
    </div>
  );
}

/**
 * Typed by level, so a new level doesn't compile until it has an entry here.
 */
const levels: Record<NotificationLevel, string | undefined> = {
  success: styles.success,
  error: styles.error,
  warning: styles.warning,
  info: styles.info,
};

function Notice({ uid, level, message, children, dismissible, autoDismiss }: Notification) {
  const dispatch = useDispatch();
  // The cross gets no handler of its own in this case: its click rises to the notice, which hides
  // itself once.
  const isClosedAnywhere = dismissible === "click";
  const hide = () => dispatch(hideNotification(uid));

  useEffect(() => {
    // Such a notice stays until somebody closes it.
    if (autoDismiss === false) {
      return undefined;
    }
    // The time is given in seconds: 2 makes 2000 milliseconds.
    const timer = window.setTimeout(() => dispatch(hideNotification(uid)), autoDismiss * 1000);
    // A notice that is closed early takes its timer along, and a changed time starts a new one.
    return () => window.clearTimeout(timer);
  }, [dispatch, uid, autoDismiss]);

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the cross is there for the keyboard
    // biome-ignore lint/a11y/useKeyWithClickEvents: see above
    <div
      className={classNames(styles.notice, levels[level], isClosedAnywhere && styles.clickable)}
      onClick={(event) => {
        // It lies above all popups: whoever closes it is still busy with them.
        event.stopPropagation();
        if (isClosedAnywhere) {
          hide();
        }
      }}
    >
      <div className={styles.content}>
        {message && <div className={styles.message}>{message}</div>}
        {children}
      </div>
      <Closer onClick={isClosedAnywhere ? undefined : hide} />
    </div>
  );
}
