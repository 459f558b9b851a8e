import { throttle } from "es-toolkit";
import { useLayoutEffect, useState } from "react";
import type { Direction } from "../placement/directions.ts";
import { isAnchorInView } from "../placement/measure.ts";
import { useLatest } from "./useLatest.ts";

/** How often, in milliseconds, scrolling may ask for computed styles. */
const TEST_INTERVAL = 100;

interface AnchorWatchProps {
  isWatching: boolean;
  /** Undefined until the popup has a place. */
  direction: Direction | undefined;
  /** The popup's anchor, then those of the popups around it. */
  getAnchors: () => readonly Element[];
  onScroll: () => void;
}

/** Follows an anchor that is scrolled inside the page, and tells when it is out of sight. */
export function useAnchorWatch(props: AnchorWatchProps): boolean {
  const latest = useLatest(props);
  const { isWatching, direction } = props;
  const [isOutOfSight, setIsOutOfSight] = useState(false);

  useLayoutEffect(() => {
    if (!isWatching || !direction) {
      return undefined;
    }
    const test = () => {
      const [anchor] = latest.current.getAnchors();
      setIsOutOfSight(anchor !== undefined && !isAnchorInView(anchor, direction));
    };
    const testSeldom = throttle(test, TEST_INTERVAL);
    const onScroll = ({ target }: Event) => {
      const hasMoved = (anchor: Element) => target instanceof Element && target.contains(anchor);
      if (latest.current.getAnchors().some(hasMoved)) {
        testSeldom();
        latest.current.onScroll();
      }
    };

    test();
    document.addEventListener("scroll", onScroll, true);
    return () => {
      document.removeEventListener("scroll", onScroll, true);
      testSeldom.cancel();
    };
  }, [latest, isWatching, direction]);

  return isOutOfSight;
}
