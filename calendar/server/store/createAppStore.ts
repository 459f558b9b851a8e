import { combineReducers } from "redux";
import { createSlices } from "../../core/store/slices.ts";
import { createCalendarStore } from "./createCalendarStore.ts";
import { rootSaga } from "./rootSaga.ts";

const create = () => createCalendarStore({ reducer: combineReducers(createSlices()), rootSaga });

let store: ReturnType<typeof create> | undefined;

/** The one store of the whole calendar, whoever asks for it. */
export function createAppStore(): ReturnType<typeof create> {
  store ??= create();
  return store;
}
