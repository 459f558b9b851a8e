import { useState } from "react";
import { useIsomorphicLayoutEffect } from "./hooks.ts";

interface Store<State> {
  state: State;
  setters: ((update: () => State) => void)[];
}

function useStore<State>(store: Store<State>): State {
  const [copy, setCopy] = useState(() => store.state);
  useIsomorphicLayoutEffect(() => {
    store.setters.push(setCopy);
    return () => {
      store.setters.splice(store.setters.indexOf(setCopy), 1);
    };
  }, [store]);
  return copy;
}

/** A state that every component shares which calls the returned hook. */
export function createGlobalState<State>(initial: State) {
  const store: Store<State> = { state: initial, setters: [] };

  function setState(next: State): void {
    store.state = next;
    for (const setter of [...store.setters]) {
      setter(() => next);
    }
  }

  // `setState` alone is for those who only write: the hook draws its caller at every change.
  return Object.assign(() => [useStore(store), setState] as const, { setState });
}
