import {
  type DependencyList,
  type EffectCallback,
  useEffect,
  useLayoutEffect,
  useRef,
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
