import type { ElementRef } from "../types.ts";

/** The elements that are there, or nothing, which lets the library find the boundary. */
export function getElementsFromRefs(
  boundary: ElementRef | readonly ElementRef[] | undefined,
): Element[] | undefined {
  const refs = boundary && "current" in boundary ? [boundary] : (boundary ?? []);
  const elements = refs.flatMap(({ current }) => (current ? [current] : []));
  return elements.length > 0 ? elements : undefined;
}

/** Place and size before any transform. */
export function getLayoutRect(element: HTMLElement) {
  return {
    x: element.offsetLeft,
    y: element.offsetTop,
    width: element.offsetWidth,
    height: element.offsetHeight,
  };
}
