import type { Direction } from "./directions.ts";
import type { Box, Point, PopupSize, Viewport } from "./place.ts";

const CLIPPING = ["auto", "hidden", "scroll"];

function getBox(element: Element): Box {
  const { left, top, width, height } = element.getBoundingClientRect();
  // Drawings have no layout size of their own.
  return element instanceof HTMLElement
    ? { left, top, width: element.offsetWidth, height: element.offsetHeight }
    : { left, top, width, height };
}

function getAncestors(element: Element): Element[] {
  const parent = element.parentElement;
  return parent ? [parent, ...getAncestors(parent)] : [];
}

export function measureAnchor(anchor: Element): Box {
  const box = getBox(anchor);
  return { ...box, left: box.left + window.scrollX, top: box.top + window.scrollY };
}

/** On tablets the window counts as larger while anything stands out of the page, even a popup. */
export function measureViewport(): Viewport {
  const { scrollX, scrollY, innerWidth, innerHeight } = window;
  const { clientWidth, clientHeight } = document.documentElement;
  return {
    left: scrollX,
    top: scrollY,
    right: scrollX + Math.min(innerWidth, clientWidth),
    bottom: scrollY + Math.min(innerHeight, clientHeight),
  };
}

export function measurePopup(popup: Element): PopupSize {
  const { width, height } = popup.getBoundingClientRect();
  return {
    width: Math.round(width),
    height: Math.round(height),
    innerWidth: popup.clientWidth,
    innerHeight: popup.clientHeight,
  };
}

/** Whether the element keeps its place in the window while the page scrolls. */
export function isInFixed(element: Element): boolean {
  return [element, ...getAncestors(element)].some(
    (one) => getComputedStyle(one).position === "fixed",
  );
}

/** What places a popup at a point of the document when it is drawn inside the scope. */
export function toScope({ left, top }: Point, scope: Element): Point {
  const origin = scope.getBoundingClientRect();
  return {
    left: left - origin.left - window.scrollX,
    top: top - origin.top - window.scrollY,
  };
}

/** Whether the nearest ancestor that clips shows the anchor's corner on the popup's side. */
export function isAnchorInView(anchor: Element, direction: Direction): boolean {
  const clipping = getAncestors(anchor).find((ancestor) => {
    const { overflowX, overflowY } = getComputedStyle(ancestor);
    return CLIPPING.includes(overflowX) || CLIPPING.includes(overflowY);
  });
  // What the body clips, the window scrolls.
  if (!clipping || clipping.contains(document.body)) {
    return true;
  }
  const box = getBox(anchor);
  const frame = getBox(clipping);
  const x = Math.floor(direction.includes("left") ? box.left : box.left + box.width);
  const y = Math.floor(direction.includes("top") ? box.top : box.top + box.height);
  const left = Math.floor(frame.left);
  const top = Math.floor(frame.top);
  return x >= left && x <= left + frame.width && y >= top && y <= top + frame.height;
}
