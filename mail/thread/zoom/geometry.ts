export interface Size {
  w: number;
  h: number;
}

/** In the coordinates of touches and bounding rectangles. */
export interface Point {
  x: number;
  y: number;
}

/** With a `min` above `max` the result is `min`. */
export const limit = (num: number, min: number, max: number): number =>
  Math.max(min, Math.min(num, max));

export const touchPos = ({ clientX, clientY }: Touch): Point => ({ x: clientX, y: clientY });

export function touchMid(touches: ArrayLike<Touch>): Point {
  const points = Array.from(touches, touchPos);
  return {
    x: points.reduce((sum, { x }) => sum + x, 0) / points.length,
    y: points.reduce((sum, { y }) => sum + y, 0) / points.length,
  };
}

export const getSize = ({ offsetWidth, offsetHeight }: HTMLElement): Size => ({
  w: offsetWidth,
  h: offsetHeight,
});

/** What its padding leaves of an element's layout box. */
export function getRoom(element: HTMLElement): Size {
  const { paddingTop, paddingRight, paddingBottom, paddingLeft } = getComputedStyle(element);
  const { w, h } = getSize(element);
  return {
    w: w - Number.parseFloat(paddingLeft) - Number.parseFloat(paddingRight),
    h: h - Number.parseFloat(paddingTop) - Number.parseFloat(paddingBottom),
  };
}

/** Fixes a dimension; one that is left out is released. */
export function setSize(element: HTMLElement, w?: number | null, h?: number | null): HTMLElement {
  const width = w == null ? "" : `${w}px`;
  const height = h == null ? "" : `${h}px`;
  element.style.minWidth = width;
  element.style.maxWidth = width;
  element.style.minHeight = height;
  element.style.maxHeight = height;
  return element;
}
