/*
 * Moves the popup off its anchor by the asked distance and half the tail's width, after
 * `popperOffsets` has found the bare place.
 */
import type { Modifier } from "@popperjs/core";
import { directions } from "../../Popup/directions.ts";
import { getLayoutRect } from "../elements.ts";
import { distanceAndSkiddingToXY, type OffsetPair } from "../sides.ts";

interface OffsetOptions {
  offset: OffsetPair;
  tailOffset: number;
}

/** Keeps the distance that was asked for, and room for the tail. */
export const offset: Modifier<"offset", OffsetOptions> = {
  name: "offset",
  enabled: true,
  phase: "main",
  requires: ["popperOffsets"],
  fn({ state, name, options: { offset: pair = [0, 0], tailOffset = 0 } }) {
    const { arrow, popperOffsets } = state.modifiersData;
    if (arrow) {
      arrow.x &&= arrow.x + tailOffset;
      arrow.y &&= arrow.y + tailOffset;
    }

    // Of every direction: the library measures others before it settles on one.
    const shifts: Record<string, { x: number; y: number }> = {};
    for (const direction of directions) {
      shifts[direction] = distanceAndSkiddingToXY(direction, pair);
    }
    // `detectOverflow` reads the shift under this name for the placement that it tries.
    state.modifiersData[name] = shifts;

    if (popperOffsets) {
      const tail = state.elements.arrow;
      // Above an anchor at y 150, a popup 40 high starts at 110; a tail 24 wide pushes it by -12
      // to 98.
      const push = distanceAndSkiddingToXY(state.placement, [
        0,
        tail ? getLayoutRect(tail).width / 2 : 0,
      ]);
      const shift = distanceAndSkiddingToXY(state.placement, pair);
      // Rounding comes after the sum, so that fractions are not rounded one by one.
      popperOffsets.x = Math.round(popperOffsets.x + push.x + shift.x);
      popperOffsets.y = Math.round(popperOffsets.y + push.y + shift.y);
    }
  },
};
