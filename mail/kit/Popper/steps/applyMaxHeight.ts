import { detectOverflow, type Modifier } from "@popperjs/core";
import { bottom, getSide, top } from "../sides.ts";

interface MaxHeightOptions {
  maxHeight: number;
  /** Pixels to keep free at the boundary. */
  padding: number;
}

/** Makes a popup no higher than the room on its side of the anchor. */
export const applyMaxHeight: Modifier<"applyMaxHeight", MaxHeightOptions> = {
  name: "applyMaxHeight",
  enabled: true,
  phase: "main",
  requires: ["computeStyles"],
  fn({ state, options: { maxHeight = Number.POSITIVE_INFINITY, padding = 16 } }) {
    const overflow = detectOverflow(state, { padding });
    const side = getSide(state.placement) === top ? top : bottom;
    const moved = state.modifiersData.preventOverflow?.y ?? 0;
    const room = state.rects.popper.height - overflow[side] - moved;
    state.styles.popper = {
      ...state.styles.popper,
      maxHeight: `${Math.min(maxHeight, room)}px`,
    };
  },
};
