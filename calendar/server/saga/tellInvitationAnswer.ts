import { put } from "redux-saga/effects";
import type { Decision } from "../../core/events/Decision.ts";
import {
  showErrorNotification,
  showSuccessNotification,
} from "../../core/notifications/notifications.ts";
import type { ServerError } from "../../core/notifications/serverErrors.tsx";
import { Localizer } from "../../core/texts/Localizer.ts";
import type { Saga } from "./effects.ts";

interface Answer {
  decision?: Decision;
  error?: ServerError;
}

/** Gone before anything can fail: else the notice would return at every start. */
function takeCookie(name: string): string | undefined {
  const [, value] = new RegExp(`(?:^|; )${name}=([^;]*)`).exec(document.cookie) ?? [];
  if (value !== undefined) {
    // biome-ignore lint/suspicious/noDocumentCookie: older web views have nothing else
    document.cookie = `${name}=; path=/; max-age=0`;
  }
  return value && decodeURIComponent(value);
}

/**
 * Links in mails answer an invitation on the server, which then opens the calendar: what became of
 * the answer lies in a cookie. Gives whether there was one that succeeded.
 */
export function* tellInvitationAnswer(cookie: string): Saga<boolean> {
  const text = takeCookie(cookie);
  if (!text) {
    return false;
  }
  const { decision, error } = JSON.parse(text) as Answer;
  yield put(
    error
      ? showErrorNotification({ error })
      : showSuccessNotification({
          message: Localizer.find("notifications", `decision_${decision}`),
        }),
  );
  return !error;
}
