/*
 * Holds the page's one state and passes each action through reduce, calling the listeners only
 * when another object comes back.
 */
import type { Action } from "./actions.ts";
import { emptySuggest, reduce } from "./reduce.ts";
import type { State } from "./types.ts";

const { darkTheme, device } = SuggestSettings;
let state: State = { env: { darkTheme, device }, suggest: emptySuggest };
let listeners: (() => void)[] = [];

export const store = {
  getState: () => state,

  dispatch(action: Action): void {
    const next = reduce(state, action);
    if (next !== state) {
      state = next;
      for (const listener of listeners) {
        listener();
      }
    }
  },

  subscribe(listener: () => void): () => void {
    // A new array each time, so subscribing during a dispatch does not disturb the loop over the
    // old one.
    listeners = [...listeners, listener];
    return () => {
      listeners = listeners.filter((each) => each !== listener);
    };
  },
};
