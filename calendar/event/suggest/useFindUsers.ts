import { useCallback } from "react";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import type { EventMember } from "../../core/events/EventData.ts";
import { holdSubmit } from "../../core/forms/submission.ts";
import { useRequest } from "../../core/store/useRequest.ts";

/** Nothing when the server could not be asked. */
type Take = (users: EventMember[] | null) => Promise<void> | void;

/**
 * Looks up who bears the logins or addresses. The form is not saved before the answer was taken, so
 * that nobody is missing who was typed last.
 */
export function useFindUsers(form: string): (loginOrEmails: string, take: Take) => void {
  const find = useRequest<string, EventMember[]>((loginOrEmails, resolve, reject) =>
    eventFormActions.findUsers({ form })({
      loginOrEmails,
      shouldCheckAvailability: true,
      resolve,
      reject,
    }),
  );
  return useCallback(
    (loginOrEmails, take) =>
      holdSubmit(
        form,
        find(loginOrEmails).then(take, () => take(null)),
      ),
    [form, find],
  );
}
