/*
 * Asks the server on behalf of single fields and passes the outcome back through the optional
 * `resolve` callback that travels in the action. Answers about repetition, users and resources go
 * straight to that callback, while a conference call reports its success as a notification first.
 */
import { put } from "redux-saga/effects";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import { showSuccessNotification } from "../../core/notifications/notifications.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { call } from "../saga/effects.ts";
import { every, latest } from "../saga/sagaGroup.ts";
import { showFailure } from "../saga/showFailure.ts";
import type { EventFormApi } from "./EventFormApi.ts";

/** Questions whose answers go to the field that asks. */
export const lookups = (api: EventFormApi) => ({
  getRepetitionDescription: latest(
    eventFormActions.getRepetitionDescription,
    function* ({ payload: { repetitionParams, resolve } }) {
      const { description } = yield* call(() => api.getRepetitionDescription(repetitionParams));
      resolve?.(description);
    },
  ),

  findUsers: every(eventFormActions.findUsers, function* ({ meta, payload }) {
    const { loginOrEmails, shouldCheckAvailability, resolve } = payload;
    const { users } = yield* call(() => api.findUsersAndResources(loginOrEmails));
    // The field has its people before the availability check is even dispatched. When nobody was
    // found, the check still goes out, with an empty list of emails.
    resolve?.(users);
    if (shouldCheckAvailability) {
      const emails = users.map(({ email }) => email);
      yield put(eventFormActions.checkSomeMembersAvailability(meta)({ emails }));
    }
  }),

  findResources: every(
    eventFormActions.findResources,
    function* ({ payload: { loginOrEmails, resolve } }) {
      const { resources } = yield* call(() => api.findUsersAndResources(loginOrEmails));
      resolve?.(resources);
    },
  ),

  createConferenceCall: every(
    eventFormActions.createConferenceCall,
    showFailure(function* ({ payload: { phones, duration, resolve } }) {
      // If this throws, neither the success message nor `resolve` is reached; the failure goes to
      // the wrapping `showFailure`.
      yield* call(() => api.createConferenceCall({ phones, duration }));
      const message = Localizer.get("notifications", "conferenceCallCreated");
      yield put(showSuccessNotification({ message }));
      resolve?.();
    }),
  ),
});
