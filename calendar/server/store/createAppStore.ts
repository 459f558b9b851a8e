import { combineReducers } from "redux";
import { createSlices } from "../../core/store/slices.ts";
import { createCalendarStore } from "./createCalendarStore.ts";
import { sagaGroups } from "./sagaGroups.ts";

const create = () =>
  createCalendarStore({ reducer: combineReducers(createSlices()), sagas: sagaGroups });

let store: ReturnType<typeof create> | undefined;

/** The one store of the whole calendar, whoever asks for it. */
export function createAppStore(): ReturnType<typeof create> {
  store ??= create();
  return store;
}
