import { type Direction, parseDirection } from "./directions.ts";
import type { Box, Point, PopupSize } from "./place.ts";

/** The least distance between target and popup that a tail, a square on its corner, fits in. */
export function getTailHeight(tailSize: number): number {
  return Math.round(tailSize * Math.SQRT1_2);
}

/**
 * Where the tail lies inside the popup's border: its middle on the popup's edge, over the middle of
 * the target or of the popup, whichever is narrower.
 */
export function getTailPosition(
  direction: Direction,
  target: Box,
  { innerWidth, innerHeight }: PopupSize,
  tailSize: number,
  tailOffset: number,
): Point {
  const { isVertical, isAfter, alignment } = parseDirection(direction);
  const half = tailSize / 2;
  const onEdge = (size: number) => (isAfter ? -half : Math.floor(size - half));
  const along = (size: number, length: number) => {
    if (alignment === "center") {
      return Math.ceil(size / 2) - half + tailOffset;
    }
    const middle = Math.ceil(Math.min(size, length) / 2);
    return alignment === "start" ? middle - half + tailOffset : size - middle - half - tailOffset;
  };
  return isVertical
    ? { left: along(innerWidth, target.width), top: onEdge(innerHeight) }
    : { left: onEdge(innerWidth), top: along(innerHeight, target.height) };
}
