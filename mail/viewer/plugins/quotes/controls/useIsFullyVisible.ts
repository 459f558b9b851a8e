/*
 * Watches an element with an IntersectionObserver and returns the latest answer as state, false
 * until the first report.
 */
import { type RefObject, useContext, useEffect, useState } from "react";
import { DisplayOptionsContext } from "../../../contexts.tsx";
import { DimensionsContext } from "../contexts.tsx";

/** Whether all of the element can be seen below the sticky elements. */
export function useIsFullyVisible(elementRef: RefObject<Element | null>): boolean {
  const stickyHeight = useContext(DimensionsContext);
  const { scrollerRef } = useContext(DisplayOptionsContext);
  const [isFullyVisible, setIsFullyVisible] = useState(false);

  useEffect(() => {
    const element = elementRef.current;
    // With no sticky height nothing is watched, and the answer stays what it was, at first false.
    if (!element || !stickyHeight || !("IntersectionObserver" in window)) {
      return;
    }
    // A height of 40 gives the margin "-40px 0px 0px", which cuts the covered strip off the root's
    // top.
    const observer = new IntersectionObserver(
      ([entry]) => setIsFullyVisible(entry?.intersectionRatio === 1),
      { threshold: 1, root: scrollerRef ?? null, rootMargin: `-${stickyHeight}px 0px 0px` },
    );
    observer.observe(element);
    return () => observer.disconnect();
  }, [elementRef, stickyHeight, scrollerRef]);

  return isFullyVisible;
}
