/*
 * Builds a store from the calendar's slices and draws content inside its provider. The first draw
 * mounts, and later ones redraw in the same place, so drawing null unmounts what was there.
 */
import { act } from "preact/test-utils";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import {
  type Action,
  applyMiddleware,
  combineReducers,
  legacy_createStore as createStore,
  isAction,
} from "redux";
import { mount } from "../../mail/kit/mount.ts";
import { createSlices } from "../core/store/slices.ts";

/** For tests: draws into the calendar's store, which has no server, and keeps what is dispatched. */
export function drawInStore(node: ReactNode) {
  const actions: Action<string>[] = [];
  const store = createStore(
    combineReducers(createSlices()),
    applyMiddleware(() => (next) => (action) => {
      // Recorded before the reducers run. The returned list is the live one and goes on growing
      // with later dispatches.
      if (isAction(action)) {
        actions.push(action);
      }
      return next(action);
    }),
  );
  const inStore = (content: ReactNode) => <Provider store={store}>{content}</Provider>;
  let mounted: ReturnType<typeof mount> | undefined;
  // Effects have run by the time this returns.
  const draw = (content: ReactNode) =>
    act(() => {
      if (mounted) {
        mounted.draw(inStore(content));
      } else {
        mounted = mount(inStore(content));
      }
    });
  draw(node);
  return { store, actions, draw };
}
