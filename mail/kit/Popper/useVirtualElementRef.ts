import type { VirtualElement } from "@popperjs/core";
import { type RefObject, useRef, useState } from "react";

interface VirtualRect {
  top?: number;
  left?: number;
  right?: number;
  bottom?: number;
}

interface VirtualElementProps {
  rect?: VirtualRect | undefined;
  /** The element whose clipping holds for the popup too. */
  contextElement?: Element | undefined;
}

/** An anchor for popups that point at a place, not at an element. */
export function useVirtualElementRef({
  rect = {},
  contextElement,
}: VirtualElementProps = {}): RefObject<VirtualElement> {
  const latest = useRef(rect);
  latest.current = rect;

  const [element] = useState<VirtualElement>(() => ({
    getBoundingClientRect() {
      const { top = 0, left = 0, right = left, bottom = top } = latest.current;
      return new DOMRect(left, top, right - left, bottom - top);
    },
  }));
  element.contextElement = contextElement;
  return useRef(element);
}
