import { type DependencyList, type EffectCallback, useRef } from "react";
import { useIsomorphicLayoutEffect } from "../core/hooks.ts";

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
