/**
 * Brings an element into view only when one of its edges lies outside the frame around it.
 */
const SCROLLING = /auto|scroll/;

function findScroller(element: Element): Element | null {
  let parent = element.parentElement;
  // Stops at the body: from there on the window is the frame.
  while (parent && parent !== document.body) {
    const { overflowX, overflowY } = getComputedStyle(parent);
    // One axis is enough: "hidden" and "auto" join to "hiddenauto", which matches.
    if (SCROLLING.test(overflowX + overflowY)) {
      return parent;
    }
    parent = parent.parentElement;
  }
  return null;
}

/** Scrolls only when the element sticks out of what scrolls around it, or else of the window. */
export function scrollIntoViewIfNeeded(
  element: Element,
  options?: boolean | ScrollIntoViewOptions,
): void {
  const { top, bottom, left, right } = element.getBoundingClientRect();
  const frame = findScroller(element)?.getBoundingClientRect() ?? {
    top: 0,
    left: 0,
    bottom: window.innerHeight,
    right: window.innerWidth,
  };
  if (top < frame.top || bottom > frame.bottom || left < frame.left || right > frame.right) {
    element.scrollIntoView(options);
  }
}
