/*
 * Builds a store from the calendar's own slices and answers its questions about rooms and people
 * with samples. A middleware catches the questions on their way to the reducers and replies after
 * half a second.
 */
import {
  type Action,
  applyMiddleware,
  combineReducers,
  legacy_createStore as createStore,
  type Middleware,
} from "redux";
import { officesActions } from "../../core/offices/actions.ts";
import { memberCardActions, roomCardActions } from "../../core/people/actions.ts";
import { createSlices } from "../../core/store/slices.ts";
import { sampleCard, sampleOffices, sampleRoom } from "./samples.ts";

type Question = ReturnType<
  typeof roomCardActions.getRoomInfo | typeof memberCardActions.getPersolithCard
>;

/**
 * Lets through whatever has a type, so the type must be compared before other fields are read.
 */
const isQuestion = (action: unknown): action is Question =>
  typeof action === "object" && action !== null && "type" in action;

/** Answers after a moment, as the server does. */
const answers: Middleware = (store) => (next) => (action) => {
  if (isQuestion(action)) {
    if (action.type === roomCardActions.getRoomInfo.type) {
      // The asker's own resolve gets the room; the store is not involved.
      const { resolve } = action;
      setTimeout(() => resolve(sampleRoom), 500);
    } else if (
      action.type === memberCardActions.getPersolithCard.type &&
      !store.getState().memberCard[action.login]
    ) {
      const { login } = action;
      // Reaches the reducers before the question itself does. A login that has an entry in
      // memberCard already is not answered again.
      store.dispatch(memberCardActions.getPersolithCardStart(login));
      setTimeout(
        () => store.dispatch(memberCardActions.getPersolithCardDone(login, sampleCard)),
        500,
      );
    }
  }
  return next(action);
};

/** The calendar's store, with a few people and rooms in the place of the server. */
export function makeSampleStore() {
  const store = createStore(combineReducers(createSlices()), applyMiddleware(answers));
  const dispatch = (action: Action<string>) => store.dispatch(action);
  // Done before the store is handed out, so the first draw has the offices.
  dispatch(officesActions.getOfficesSuccess(sampleOffices));
  return store;
}
