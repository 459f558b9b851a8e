/*
 * Makes the "Grid" actions; gridReducer has cases for the two loading flags and clearUserInfo
 * only.
 */
import { actions, none, payload } from "../store/actions.ts";

export const gridActions = actions("Grid", {
  init: none,
  loadEvents: none,
  loadEventsInBackground: none,
  setEventsLoading: payload<boolean>(),
  loadTodos: none,
  setTodosLoading: payload<boolean>(),
  clearUserInfo: none,
});
