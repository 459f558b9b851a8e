import { useRef } from "react";

/** Runs the code once, while the component draws for the first time. */
export function useConstructor(construct?: () => void): void {
  const isConstructed = useRef(false);
  if (!isConstructed.current) {
    construct?.();
    isConstructed.current = true;
  }
}
