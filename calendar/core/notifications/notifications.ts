import type { ReactNode } from "react";
import { type ActionOf, actions } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { Localizer } from "../texts/Localizer.ts";
import { describeServerError } from "./serverErrors.tsx";

export type NotificationLevel = "success" | "error" | "warning" | "info";

/** One notice on screen. */
export interface Notification {
  uid: number | string;
  level: NotificationLevel;
  message?: string | null | undefined;
  /** Shown under the message, or in its place. */
  children?: ReactNode;
  /** "tr" is the top right corner. */
  position: "tr";
  /** Closed by its own button, or by a click anywhere on it. */
  dismissible: "button" | "click";
  /** Seconds, or false to stay. */
  autoDismiss: number | false;
}

export type NotificationOptions = Partial<Omit<Notification, "level">>;

const notificationsActions = actions("Notifications", {
  show: (notification: Notification) => ({ payload: notification }),
  hide: (uid: Notification["uid"]) => ({ payload: uid }),
});

type NotificationsAction = ActionOf<typeof notificationsActions>;

let lastUid = 0;
/** The time, but never the same twice: two failures may come in one millisecond. */
function makeUid(): number {
  lastUid = Math.max(Date.now(), lastUid + 1);
  return lastUid;
}

function show(
  level: NotificationLevel,
  autoDismiss: number | false,
  options: NotificationOptions,
): NotificationsAction {
  return notificationsActions.show({
    level,
    uid: makeUid(),
    dismissible: "button",
    position: "tr",
    autoDismiss,
    ...options,
  });
}

export const showSuccessNotification = (options: NotificationOptions) =>
  show("success", 2, options);

export const showWarningNotification = (options: NotificationOptions) =>
  show("warning", 5, options);

export const showErrorNotification = ({
  error,
  ...options
}: NotificationOptions & { error?: unknown } = {}) =>
  show("error", 5, {
    message: Localizer.get("errors", "defaultError"),
    ...options,
    ...(typeof error === "object" && error ? describeServerError(error, options.message) : {}),
  });

/** What the server announces, in the user's language if it has it. */
export const showServerNotification = ({
  level = "warning",
  message = {},
  ...options
}: Omit<NotificationOptions, "message"> & {
  level?: string;
  message?: Readonly<Partial<Record<string, string>>>;
}) =>
  show(toLevel(level), false, {
    dismissible: "click",
    ...options,
    message: message[Localizer.getLocale()] ?? Object.values(message)[0],
  });

const LEVELS: readonly NotificationLevel[] = ["success", "error", "warning", "info"];
const toLevel = (text: string) => LEVELS.find((level) => level === text.toLowerCase()) ?? "warning";

export const hideNotification = notificationsActions.hide;

const none: readonly Notification[] = [];

export const notificationsReducer = createReducer<readonly Notification[], NotificationsAction>(
  none,
  {
    [notificationsActions.show.type]: (state, { payload }) => [...state, payload],
    [notificationsActions.hide.type]: (state, { payload }) =>
      state.filter(({ uid }) => uid !== payload),
  },
);
