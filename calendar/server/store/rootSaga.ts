import { all, fork } from "redux-saga/effects";
import type { Saga } from "../saga/effects.ts";
import { sagaGroups } from "./sagaGroups.ts";

/** Every domain's sagas, side by side for the life of the page. */
export function* rootSaga(): Saga {
  yield all(sagaGroups.map((group) => fork(group)));
}
