import { type RefObject, useLayoutEffect, useState } from "react";
import { watchSize } from "../../common/watchSize.ts";

/** The width of an element; 0 until it is drawn. */
export function useWidth(element: RefObject<HTMLElement | null>): number {
  const [width, setWidth] = useState(0);
  useLayoutEffect(() => {
    const measure = () => setWidth(element.current?.clientWidth ?? 0);
    measure();
    return watchSize(element.current, measure);
  }, [element]);
  return width;
}
