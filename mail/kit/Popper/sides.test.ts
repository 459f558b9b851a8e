/*
 * Checks how skidding and distance become x and y on each side of the anchor.
 */
import { expect, test } from "vitest";
import { distanceAndSkiddingToXY, type OffsetPair } from "./sides.ts";

test.each<[string, OffsetPair, [number, number]]>([
  ["top", [0, 8], [0, -8]],
  ["bottom-start", [3, 8], [3, 8]],
  ["right-end", [3, 8], [8, 3]],
  ["left-end", [2, 8], [-8, 2]],
  ["left-start", [10], [0, 10]],
])("%s moves by %j to %j", (placement, pair, [x, y]) => {
  const shift = distanceAndSkiddingToXY(placement, pair);
  // Adding 0 turns -0 into 0, which `toEqual` would tell apart.
  expect([shift.x + 0, shift.y + 0]).toEqual([x, y]);
});
