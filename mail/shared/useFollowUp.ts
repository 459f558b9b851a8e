import { type RefObject, useEffect, useLayoutEffect, useRef } from "react";
import { prefersStillness } from "./prefersStillness.ts";

/** What stands below a bar, or another block, that leaves follows up instead of jumping. */
export function useFollowUp(): RefObject<HTMLDivElement | null> {
  const bar = useRef<HTMLDivElement>(null);
  const height = useRef(0);
  // After the paint the height is known and costs nothing.
  useEffect(() => {
    if (bar.current) {
      const { marginBottom } = getComputedStyle(bar.current);
      height.current = bar.current.offsetHeight + Number.parseFloat(marginBottom);
    }
  }, []);
  useLayoutEffect(() => {
    const bars = bar.current?.parentElement;
    return () => {
      Promise.resolve().then(() => {
        // The whole card may have left.
        if (bars?.isConnected) {
          closeGap(bars, height.current);
        }
      });
    };
  }, []);
  return bar;
}

function closeGap(bars: Element, height: number): void {
  if (!prefersStillness() && "animate" in bars) {
    // Several bars may leave at once: their gaps add up.
    bars.animate(
      { paddingBottom: [`${height}px`, "0px"] },
      { duration: 180, easing: "ease-out", composite: "add" },
    );
  }
}
