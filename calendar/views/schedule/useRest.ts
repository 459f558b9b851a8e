/*
 * Puts work off until a scrolled view has come to rest, with one timer that scrolling, touches and
 * drawings start anew.
 */
import { debounce } from "es-toolkit";
import { type RefObject, useEffect, useRef, useState } from "react";
import { useLatest } from "../../kit/blocks/Popup2/useLatest.ts";
import { listen } from "./listen.ts";

const PAUSE = 300;

/** Runs when the view has neither been scrolled nor changed for a moment, and no finger lies on it. */
export function useRest(view: RefObject<HTMLElement | null>, onRest: () => void): void {
  const latest = useLatest(onRest);
  const isTouched = useRef(false);
  // Made once, or each drawing would have a timer of its own.
  const [wait] = useState(() =>
    debounce(() => {
      if (!isTouched.current) {
        latest.current();
      }
    }, PAUSE),
  );
  // Without a dependency list, so it runs after each drawing.
  useEffect(() => {
    wait();
  });
  useEffect(() => {
    const stops = [
      listen(view.current, ["scroll"], wait),
      listen(view.current, ["touchstart", "touchend", "touchcancel"], ({ touches }) => {
        // Lifting one of two fingers leaves one in touches, and the view still counts as touched.
        isTouched.current = touches.length > 0;
        wait();
      }),
    ];
    return () => {
      for (const stop of stops) {
        stop();
      }
      // Otherwise onRest could still run after unmounting.
      wait.cancel();
    };
  }, [view, wait]);
}
