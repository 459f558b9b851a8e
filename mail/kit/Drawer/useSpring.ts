import { useMemo, useReducer } from "react";
import { useIsomorphicLayoutEffect } from "../core/hooks.ts";
import { Spring } from "./Spring.ts";

/** A number that follows its target by a spring, or at once while `immediate`. */
export function useSpring(
  targetValue: number,
  tension: number,
  friction: number,
  immediate: boolean,
): number {
  const [, redraw] = useReducer((steps: number) => steps + 1, 0);
  // A new spring starts at rest, at the target of its time.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const spring = useMemo(
    () => (immediate ? undefined : new Spring(tension, friction, targetValue)),
    [tension, friction, immediate],
  );

  useIsomorphicLayoutEffect(() => {
    if (!spring) {
      return undefined;
    }
    spring.onStep = redraw;
    return () => spring.stop();
  }, [spring]);

  useIsomorphicLayoutEffect(() => spring?.setEndValue(targetValue), [spring, targetValue]);

  return spring ? spring.getCurrentValue() : targetValue;
}
