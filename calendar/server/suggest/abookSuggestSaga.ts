/*
 * Answers the form's requests for people to invite: contacts that match a query, and the favourite
 * ones. Found contacts go back through the action's `resolve`, while favourites are put into the
 * store for all fields to read.
 */
import { delay, put } from "redux-saga/effects";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { abookSuggestActions } from "../../core/suggest/actions.ts";
import { writeWantedTime } from "../models/writeWantedTime.ts";
import { call } from "../saga/effects.ts";
import { latest, sagaGroup } from "../saga/sagaGroup.ts";

export const abookSuggestSaga = sagaGroup("abookSuggest", (client) => ({
  loadSuggestions: latest(abookSuggestActions.loadSuggestions, function* ({ payload, resolve }) {
    // A moment without an `end` counts as its own end. Without a `start` no availability is asked
    // for at all.
    const { q, start, end = start, ...event } = payload;
    const { contacts } = yield* call(() =>
      client.ask("suggest-contacts", {
        q,
        user_type: AppConfig.user.type,
        availability: start && end ? writeWantedTime({ ...event, start, end }) : undefined,
      }),
    );
    resolve(contacts);
  }),

  getFavoriteContacts: latest(
    abookSuggestActions.getFavoriteContacts,
    function* ({ meta, shouldCheckAvailability }) {
      // Several fields ask at once.
      yield delay(200);
      const { contacts } = yield* call(() =>
        client.ask("find-favorite-contacts", {}, { cache: true }),
      );
      // The contacts go into the store first, since the answer to the check below is merged into
      // them by email.
      yield put(abookSuggestActions.getFavoriteContactsSuccess(contacts));
      if (shouldCheckAvailability) {
        yield put(eventFormActions.checkFavoriteContactsAvailability(meta)());
      }
    },
  ),
}));
