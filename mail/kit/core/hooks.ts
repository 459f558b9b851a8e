import {
  type DependencyList,
  type EffectCallback,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { canUseDOM } from "./dom.ts";

/** An effect before the page is painted; a plain one where there is no page. */
export function useIsomorphicLayoutEffect(effect: EffectCallback, deps?: DependencyList): void {
  // Whether there is a document never changes under a component.
  const useSomeEffect = canUseDOM() ? useLayoutEffect : useEffect;
  useSomeEffect(effect, deps);
}

/** An effect for changes alone: the first render does not run it. */
export function useUpdateEffect(effect: EffectCallback, deps: DependencyList): void {
  const isMounted = useRef(false);
  useIsomorphicLayoutEffect(() => {
    if (isMounted.current) {
      return effect();
    }
    isMounted.current = true;
    return undefined;
  }, deps);
}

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
