/*
 * Loads a person's card once per login and keeps the course of the request in the store, where the
 * start and done actions frame the call.
 */
import { put } from "redux-saga/effects";
import { memberCardActions } from "../../core/people/actions.ts";
import { getMemberCard } from "../../core/people/selectors.ts";
import { call, select } from "../saga/effects.ts";
import { every, sagaGroup } from "../saga/sagaGroup.ts";
import { MemberCardApi } from "./accountApis.ts";

export const memberCardSaga = sagaGroup("memberCard", (client) => {
  const api = new MemberCardApi(client);
  return {
    getPersolithCard: every(memberCardActions.getPersolithCard, function* ({ login }) {
      const card = yield* select(getMemberCard, { login });
      // A card that is loaded or on its way needs no second request.
      if (card?.member || card?.isLoading) {
        return;
      }
      yield put(memberCardActions.getPersolithCardStart(login));
      try {
        const member = yield* call(() => api.getPersolithCard(login));
        yield put(memberCardActions.getPersolithCardDone(login, member));
      } catch (error) {
        // Free for the next attempt.
        yield put(memberCardActions.getPersolithCardDone(login));
        // Thrown on after the done action without a member, so the failure is still reported
        // upwards.
        throw error;
      }
    }),
  };
});
