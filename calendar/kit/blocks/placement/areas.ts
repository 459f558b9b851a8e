import { type Direction, parseDirection } from "./directions.ts";
import type { Box, Offsets, Viewport } from "./place.ts";

export interface PossibleArea extends Box {
  direction: Direction;
}

/** Start and length. */
type Span = readonly [number, number];

/** The largest box inside the window that a popup could fill in a direction. */
export function getPossibleArea(
  direction: Direction,
  target: Box,
  viewport: Viewport,
  { main, secondary, viewport: margin }: Offsets,
): PossibleArea {
  const { isVertical, isAfter, alignment } = parseDirection(direction);

  const beside = (start: number, length: number, from: number, to: number): Span => {
    if (isAfter) {
      const begin = start + length + main;
      return [begin, to - begin - margin];
    }
    const room = start - from - main - margin;
    return [start - room - main, room];
  };

  const along = (start: number, length: number, from: number, to: number): Span => {
    if (alignment === "center") {
      const room = to - from - 2 * margin;
      return [start + length / 2 - room / 2, room];
    }
    if (alignment === "start") {
      const begin = start + secondary;
      return [begin, to - begin - margin];
    }
    const room = start + length - from - secondary - margin;
    return [start + length - room - secondary, room];
  };

  const [left, width] = (isVertical ? along : beside)(
    target.left,
    target.width,
    viewport.left,
    viewport.right,
  );
  const [top, height] = (isVertical ? beside : along)(
    target.top,
    target.height,
    viewport.top,
    viewport.bottom,
  );
  return { direction, left, top, width, height };
}

/** How high a popup of this width can be on its roomiest side; 0 where none shows all of it. */
export function getRoom(areas: readonly PossibleArea[], width: number, viewport: Viewport): number {
  const getHeight = ({ direction, top, height }: PossibleArea) => {
    const { isVertical, alignment } = parseDirection(direction);
    if (!isVertical && alignment === "center") {
      // The window's edge that is nearer to the target's middle sets the limit.
      return height - Math.abs(2 * top + height - viewport.top - viewport.bottom);
    }
    // A target may itself stick out of the window.
    return top < viewport.top || top + height > viewport.bottom ? 0 : height;
  };
  return Math.max(0, ...areas.filter((area) => area.width >= width).map(getHeight));
}
