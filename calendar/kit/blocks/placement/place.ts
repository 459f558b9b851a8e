import { type Direction, parseDirection } from "./directions.ts";

/** All measures are in pixels of the document. */
export interface Point {
  left: number;
  top: number;
}

export interface Box extends Point {
  width: number;
  height: number;
}

/** The part of the document that the window shows. */
export interface Viewport extends Point {
  right: number;
  bottom: number;
}

export interface PopupSize {
  width: number;
  height: number;
  /** Without the border. */
  innerWidth: number;
  innerHeight: number;
}

export interface Offsets {
  /** Between target and popup. */
  main: number;
  /** Along the target's edge, towards its middle. */
  secondary: number;
  /** Kept free at the window's edges. */
  viewport: number;
}

export interface Place extends Point {
  direction: Direction;
}

/** So much of a popup in view is all of it. */
const VIEWPORT_ACCURACY_FACTOR = 0.99;

export function getPosition(
  direction: Direction,
  target: Box,
  popup: PopupSize,
  { main, secondary }: Offsets,
): Point {
  const { isVertical, isAfter, alignment } = parseDirection(direction);
  const beside = (start: number, length: number, size: number) =>
    isAfter ? start + length + main : start - size - main;
  const along = (start: number, length: number, size: number) => {
    if (alignment === "center") {
      return start + length / 2 - size / 2;
    }
    return alignment === "start" ? start + secondary : start + length - size - secondary;
  };
  return {
    left: (isVertical ? along : beside)(target.left, target.width, popup.width),
    top: (isVertical ? beside : along)(target.top, target.height, popup.height),
  };
}

/** Which share of the popup the window shows. */
export function getVisibleShare(
  { left, top }: Point,
  viewport: Viewport,
  popup: PopupSize,
  margin: number,
): number {
  const width =
    Math.min(left + popup.width, viewport.right - margin) - Math.max(left, viewport.left + margin);
  const height =
    Math.min(top + popup.height, viewport.bottom - margin) - Math.max(top, viewport.top + margin);
  return width > 0 && height > 0 ? (width * height) / (popup.innerWidth * popup.innerHeight) : 0;
}

/**
 * The first direction that shows all of the popup, else the one that shows most of it; where none
 * shows anything, the last resort.
 */
export function findPlace(
  directions: readonly Direction[],
  target: Box,
  viewport: Viewport,
  popup: PopupSize,
  offsets: Offsets,
  lastResort?: Direction,
): Place | undefined {
  let best: Place | undefined;
  let bestShare = 0;
  for (const direction of directions) {
    const position = getPosition(direction, target, popup, offsets);
    const share = getVisibleShare(position, viewport, popup, offsets.viewport);
    if (!best || share > bestShare || (bestShare === 0 && direction === lastResort)) {
      best = { direction, ...position };
      bestShare = share;
    }
    if (bestShare > VIEWPORT_ACCURACY_FACTOR) {
      break;
    }
  }
  return best;
}
