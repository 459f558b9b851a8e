/*
 * Holds whether something is shown, and beside it the value last asked for, which may still be
 * waiting for its timer. Both directions go through `want`, so one timer serves them.
 */
import { useEffect, useRef, useState } from "react";

interface TooltipStateOptions {
  openDelay?: number | undefined;
  closeDelay?: number | undefined;
  defaultVisible?: boolean | undefined;
}

/** Shows and hides after a delay each; the latest wish drops the one that is still waiting. */
export function useTooltipState({
  openDelay,
  closeDelay,
  defaultVisible = false,
}: TooltipStateOptions) {
  const [visible, setVisible] = useState(defaultVisible);
  // Runs ahead of `visible` during a delay: with an `openDelay` of 500, a second toggle after 100
  // ms closes, though nothing is shown yet.
  const wanted = useRef(defaultVisible);
  const timer = useRef(0);
  useEffect(() => () => clearTimeout(timer.current), []);

  function want(next: boolean, delay: number | undefined): void {
    clearTimeout(timer.current);
    wanted.current = next;
    // A delay of 0 acts at once, like a missing one.
    if (delay) {
      timer.current = window.setTimeout(() => setVisible(next), delay);
    } else {
      setVisible(next);
    }
  }

  const open = () => want(true, openDelay);
  const close = () => want(false, closeDelay);
  return { visible, open, close, toggle: () => (wanted.current ? close() : open()) };
}
