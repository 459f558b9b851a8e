/*
 * Carries out what the user replies to an invitation, what they confirm about a repetition, and
 * the reply that was given before the calendar was opened. The first two go to the server through
 * the exchange, which shows an error and throws when a write fails, so the store and the success
 * message change only after a saved reply. The third asks the server nothing and just shows a
 * message.
 */
import { put } from "redux-saga/effects";
import { eventActions } from "../../core/events/actions.ts";
import { Decision } from "../../core/events/Decision.ts";
import {
  showErrorNotification,
  showSuccessNotification,
} from "../../core/notifications/notifications.ts";
import { getSettings } from "../../core/settings/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { select } from "../saga/effects.ts";
import { every } from "../saga/sagaGroup.ts";
import { attempt } from "./attempt.ts";
import type { EventsApi } from "./EventsApi.ts";
import type { Exchange } from "./Exchange.ts";
import { putGone } from "./storedDays.ts";
import { takeInvitation } from "./takeInvitation.ts";

const showAnswer = (decision: string | undefined) =>
  showSuccessNotification({ message: Localizer.find("notifications", `decision_${decision}`) });

/** What the user answers to others' events. */
export const answers = (api: EventsApi, exchange: Exchange) => ({
  updateDecision: every(eventActions.makeUpdateDecision, function* (answer) {
    const { event, decision, applyToAll, resolve, meta } = answer;
    // Whoever asked goes on only with a saved answer: a failed one resolves nothing.
    yield* attempt("updateDecision", function* () {
      yield* exchange.writeOrTell(() => api.updateDecision(answer));
      const { email } = yield* select(getSettings);
      const makeSuccess = eventActions.makeUpdateDecisionSuccess({ form: meta.form });
      const success = makeSuccess({ event, decision, applyToAll, myEmail: email ?? "" });
      if (decision === Decision.NO) {
        // A refused event leaves the store. The last argument is true when the refusal covers all
        // days or the event is no part of a series.
        yield* putGone(event, success, applyToAll || !event.isOneOfMany);
      } else {
        yield put(success);
      }
      yield put(showAnswer(decision));
      resolve?.();
    });
    // It stands outside the attempt so that it follows a failure too; otherwise the event would
    // stay marked as being answered.
    yield put(eventActions.updateDecisionDone({ event }));
  }),

  confirmRepetition: every(eventActions.confirmRepetition, function* ({ event, resolve }) {
    // A failure leaves the generator here, after its notification: neither the success nor resolve
    // is reached.
    yield* exchange.writeOrTell(() => api.confirmRepetition(event));
    yield put(eventActions.confirmRepetitionSuccess({ event }));
    const message = Localizer.get("notifications", "repetitionConfirmed");
    yield put(showSuccessNotification({ message }));
    resolve();
  }),

  /** Given in a letter: the calendar opens with it. */
  handleEventInvitation: every(eventActions.handleEventInvitation, function* () {
    const answer = takeInvitation("event_invitation");
    if (answer) {
      const { error, decision } = answer;
      yield put(error ? showErrorNotification({ error }) : showAnswer(decision));
    }
  }),
});
