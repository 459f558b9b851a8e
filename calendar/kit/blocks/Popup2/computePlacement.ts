/*
 * Computes the place of a popup from the live page, changing nothing itself. It measures target
 * and window, offers the owner the room in each direction, then measures the popup and lets
 * findPlace choose. The result is converted to the coordinates in which the popup is drawn.
 */
import { getPossibleArea } from "../placement/areas.ts";
import { AVAILABLE_DIRECTIONS, type Direction, isDirection } from "../placement/directions.ts";
import {
  isInFixed,
  measureAnchor,
  measurePopup,
  measureViewport,
  toScope,
} from "../placement/measure.ts";
import { findPlace, type Offsets, type Point } from "../placement/place.ts";
import { getTailHeight, getTailPosition } from "../placement/tail.ts";
import { getElement } from "./getElement.ts";
import type { Popup2Props } from "./types.ts";

/**
 * The left and top values are pixels of the window when isFixed is true, otherwise of the scope.
 */
export interface Placement extends Point {
  direction: Direction;
  isFixed: boolean;
  tail: Point;
}

interface Elements {
  popup: Element;
  tail: HTMLElement | null;
  scope: Element;
}

/**
 * A given size wins, even 0. Without one, a missing or hidden tail counts as 0.
 */
function getTailSize(tail: HTMLElement | null, size: number | undefined): number {
  return size ?? (tail && tail.style.display !== "none" ? tail.offsetWidth : 0);
}

function getOffsets(props: Popup2Props, tailSize: number): Offsets {
  const usual = props.theme === "normal" && props.target !== "position" ? 5 : 0;
  const main = props.mainOffset ?? usual;
  // A mainOffset of 0 is kept, but a viewportOffset of 0 falls back to the usual one. With a usual
  // offset of 5, a tail 7 pixels high makes the main offset 7.
  return {
    main: tailSize > 0 ? Math.max(main, getTailHeight(tailSize)) : main,
    secondary: props.secondaryOffset ?? 0,
    viewport: props.viewportOffset || usual,
  };
}

/** Where a popup belongs beside its target, as the page stands now; nowhere without an anchor. */
export function computePlacement(
  props: Popup2Props,
  { popup, tail, scope }: Elements,
): Placement | undefined {
  const directions = (props.directions ?? AVAILABLE_DIRECTIONS).filter(isDirection);
  const isAnchored = props.target !== "position";
  const anchor = isAnchored ? getElement(props.anchor) : null;
  // An element that has left the document would measure as an empty box at the origin and pull the
  // popup there.
  if (isAnchored && !anchor?.isConnected) {
    return undefined;
  }
  // A position becomes a target without size, and a missing one means the origin.
  const target = anchor
    ? measureAnchor(anchor)
    : { left: 0, top: 0, ...props.position, width: 0, height: 0 };
  const viewport = measureViewport();
  const tailSize = getTailSize(tail, props.tailSize);
  const offsets = getOffsets(props, tailSize);

  // Runs before the popup is measured, so what the owner changes directly in its DOM here is
  // included in the size.
  props.calcPossible?.(
    directions.map((direction) => getPossibleArea(direction, target, viewport, offsets)),
  );

  const size = measurePopup(popup);
  const place = findPlace(directions, target, viewport, size, offsets, props.direction);
  if (!place) {
    return undefined;
  }
  const { direction } = place;
  const isFixed = anchor !== null && isInFixed(anchor);
  // With the window scrolled by 500, a fixed popup meant for 535 in the document gets a top of 35.
  return {
    direction,
    isFixed,
    ...(isFixed
      ? { left: place.left - viewport.left, top: place.top - viewport.top }
      : toScope(place, scope)),
    tail: getTailPosition(direction, target, size, tailSize, props.tailOffset ?? 0),
  };
}
