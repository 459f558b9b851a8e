import { throttle } from "es-toolkit/compat";
import { type RefObject, useEffect, useLayoutEffect, useState } from "react";
import { watchSize } from "../../common/watchSize.ts";

const RESIZE_INTERVAL = 200;

/** The height of an element, which begins with what is known of another like it. */
export function useHeight(
  box: RefObject<HTMLElement | null>,
  known: RefObject<number | null>,
): number | null {
  const [height, setHeight] = useState(known.current);

  useLayoutEffect(() => {
    if (known.current === null) {
      known.current = box.current?.clientHeight ?? 0;
      setHeight(known.current);
    }
  }, [box, known]);

  useEffect(() => {
    const measure = throttle(() => {
      // The watch outlasts the element by a frame: that it has no height then says nothing of the next.
      if (box.current) {
        known.current = box.current.clientHeight;
        setHeight(known.current);
      }
    }, RESIZE_INTERVAL);
    const stopWatching = watchSize(box.current, measure);
    return () => {
      stopWatching();
      measure.cancel();
    };
  }, [box, known]);

  return height;
}
