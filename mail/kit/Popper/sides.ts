export const top = "top";
export const right = "right";
export const bottom = "bottom";
export const left = "left";

export const sides = [top, right, bottom, left] as const;

export type Side = (typeof sides)[number];

/** The side of the anchor on which a popup of this direction lies. */
export function getSide(direction: string): Side {
  return sides.find((side) => direction.split("-")[0] === side) ?? bottom;
}

/** Pixels along the anchor's edge, and away from the anchor. */
export type OffsetPair = readonly [skidding?: number | undefined, distance?: number | undefined];

/** The shift that the pair means on one side of the anchor. */
export function distanceAndSkiddingToXY(
  placement: string,
  [skidding = 0, distance = 0]: OffsetPair,
): { x: number; y: number } {
  const side = getSide(placement);
  const away = side === left || side === top ? -distance : distance;
  return side === left || side === right ? { x: away, y: skidding } : { x: skidding, y: away };
}
