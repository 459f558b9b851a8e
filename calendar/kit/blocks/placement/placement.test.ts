/*
 * Checks the geometry of a popup beside a target with fixed rectangles and plain numbers, without
 * a DOM. The table rows give a direction or a moved target, which is spread over the shared
 * constants and handed to the placement functions. The first table checks position, tail and area
 * together; the later tests check which direction wins, how much height is left and how far a tail
 * reaches.
 */
import { expect, test } from "vitest";
import { getPossibleArea, getRoom } from "./areas.ts";
import { AVAILABLE_DIRECTIONS, type Direction } from "./directions.ts";
import { findPlace, getPosition } from "./place.ts";
import { getTailHeight, getTailPosition } from "./tail.ts";

const TARGET = { left: 300, top: 200, width: 40, height: 20 };
/**
 * The inner size is 2 less than the outer one, which shows in the tail's coordinates: 98 - 5.5 is
 * floored to 92, where the outer width would give 94.
 */
const POPUP = { width: 100, height: 60, innerWidth: 98, innerHeight: 58 };
const VIEWPORT = { left: 0, top: 0, right: 800, bottom: 600 };
/**
 * With these, bottom-left starts at 300 + 3 = 303 and 200 + 20 + 7 = 227, and its area is 800 - 5
 * - 303 = 492 wide.
 */
const OFFSETS = { main: 7, secondary: 3, viewport: 5 };

const getPlaces = (direction: Direction) => {
  const { left, top } = getPosition(direction, TARGET, POPUP, OFFSETS);
  // The odd size makes half a tail 5.5, so the rows tell the floored far edge, 58 - 5.5 to 52,
  // from the near edge, which stays at -5.5.
  const tail = getTailPosition(direction, TARGET, POPUP, 11, 2);
  // A centred area spans the viewport less both margins around the target's middle, so it may
  // begin outside the viewport: 320 - 790 / 2 = -75.
  const area = getPossibleArea(direction, TARGET, VIEWPORT, OFFSETS);
  return [
    [left, top],
    [tail.left, tail.top],
    [area.left, area.top, area.width, area.height],
  ];
};

// A popup of 100 by 60 beside a target of 40 by 20 at 300, 200; its tail; the room that there is.
test.each<[Direction, [number, number], [number, number], [number, number, number, number]]>([
  ["bottom-left", [303, 227], [16.5, -5.5], [303, 227, 492, 368]],
  ["bottom-center", [270, 227], [45.5, -5.5], [-75, 227, 790, 368]],
  ["bottom-right", [237, 227], [70.5, -5.5], [5, 227, 332, 368]],
  ["top-left", [303, 133], [16.5, 52], [303, 5, 492, 188]],
  ["top-center", [270, 133], [45.5, 52], [-75, 5, 790, 188]],
  ["top-right", [237, 133], [70.5, 52], [5, 5, 332, 188]],
  ["right-top", [347, 203], [-5.5, 6.5], [347, 203, 448, 392]],
  ["right-center", [347, 180], [-5.5, 25.5], [347, -85, 448, 590]],
  ["right-bottom", [347, 157], [-5.5, 40.5], [347, 5, 448, 212]],
  ["left-top", [193, 203], [92, 6.5], [5, 203, 288, 392]],
  ["left-center", [193, 180], [92, 25.5], [5, -85, 288, 590]],
  ["left-bottom", [193, 157], [92, 40.5], [5, 5, 288, 212]],
])("%s", (direction, position, tail, area) => {
  expect(getPlaces(direction)).toEqual([position, tail, area]);
});

const CORNERS: Direction[] = ["bottom-left", "bottom-right", "top-left", "top-right"];

// With top at 570, a popup below would span 597 to 657 and pass 600, while one above spans 503 to
// 563. Where two directions both end at 657, their order in the list decides.
test.each<[string, Partial<typeof TARGET>, readonly Direction[], Direction | undefined, string]>([
  ["the first that fits", {}, AVAILABLE_DIRECTIONS, undefined, "bottom-left"],
  ["the other side near the window's end", { top: 570 }, CORNERS, undefined, "top-left"],
  ["the other edge near the window's side", { left: 740 }, CORNERS, undefined, "bottom-right"],
  [
    "the earlier of two that are cut off alike",
    { top: 570 },
    ["bottom-right", "bottom-left"],
    undefined,
    "bottom-right",
  ],
  ["the last resort out of sight", { top: 2000 }, CORNERS, "top-right", "top-right"],
  ["the first out of sight", { top: 2000 }, CORNERS, undefined, "bottom-left"],
])("a popup takes %s", (_, moved, directions, lastResort, expected) => {
  const target = { ...TARGET, ...moved };
  const place = findPlace(directions, target, VIEWPORT, POPUP, OFFSETS, lastResort);
  expect(place?.direction).toBe(expected);
});

const BESIDE: Direction[] = ["right-center", "right-top", "right-bottom"];

// The 410 is twice the 205 between the target's middle at 210 and the margin at 5. With left at
// 700, the right side is only 795 - 747 = 48 wide, too narrow for 100, so the 188 above the target
// counts.
test.each<[string, Partial<typeof TARGET>, readonly Direction[], number]>([
  ["up to the nearer edge around the target's middle", {}, ["right-center"], 410],
  ["up to the farther edge from one of its ends", { top: 100 }, BESIDE, 492],
  ["none where the shared end is out of sight", { top: 590 }, ["right-bottom"], 0],
  ["of another side then", { top: 590 }, [...BESIDE, "top-center"], 578],
  ["only where it is wide enough", { left: 700 }, [...BESIDE, "top-center"], 188],
])("a popup has room %s", (_, moved, directions, expected) => {
  const target = { ...TARGET, ...moved };
  const areas = directions.map((each) => getPossibleArea(each, target, VIEWPORT, OFFSETS));
  expect(getRoom(areas, POPUP.width, VIEWPORT)).toBe(expected);
});

test("leaves room for a tail, a square on its corner", () => {
  // Half the diagonal is the size times about 0.707, rounded: 10 gives 7.07 and so 7, 14 gives 9.9
  // and so 10.
  expect([10, 12, 14, 18, 22].map(getTailHeight)).toEqual([7, 8, 10, 13, 16]);
});
