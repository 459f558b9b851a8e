/*
 * Tells whether anchor or popup has wholly left the area that clips it, and passes the answer on
 * as data and attributes.
 */
import { detectOverflow, type Modifier, type Rect, type SideObject } from "@popperjs/core";
import { sides } from "../sides.ts";

interface HideOptions {
  boundary: Element[];
}

/**
 * Used for the anchor, and for a popup on which `preventOverflow` left no data.
 */
const UNMOVED = { x: 0, y: 0 };

/** How far a box is from lying wholly beyond each side; 0 and more is beyond. */
function getClipping(overflow: SideObject, { width, height }: Rect, moved = UNMOVED): SideObject {
  // An anchor 20 high that sticks out 25 at the top gives 25 - 20 = 5, wholly gone; one that
  // sticks out 15 gives -5, partly in view.
  return {
    top: overflow.top - height - moved.y,
    right: overflow.right - width + moved.x,
    bottom: overflow.bottom - height + moved.y,
    left: overflow.left - width - moved.x,
  };
}

const isBeyond = (clipping: SideObject) => sides.some((side) => clipping[side] >= 0);

/** Marks a popup that went out of view, or whose anchor did; the styles hide it. */
export const hide: Modifier<"hide", HideOptions> = {
  name: "hide",
  enabled: true,
  phase: "main",
  requiresIfExists: ["preventOverflow"],
  fn({ state, name, options: { boundary } }) {
    const referenceClippingOffsets = getClipping(
      detectOverflow(state, { boundary, elementContext: "reference" }),
      state.rects.reference,
    );
    // `detectOverflow` reckons the popup's place without the shift of `preventOverflow`, so
    // `getClipping` has to add it. `altBoundary` measures against what clips the anchor.
    const popperEscapeOffsets = getClipping(
      detectOverflow(state, { boundary, altBoundary: true }),
      state.rects.popper,
      state.modifiersData.preventOverflow,
    );
    const isReferenceHidden = isBeyond(referenceClippingOffsets);
    const hasPopperEscaped = isBeyond(popperEscapeOffsets);

    state.modifiersData[name] = {
      referenceClippingOffsets,
      popperEscapeOffsets,
      isReferenceHidden,
      hasPopperEscaped,
    };
    state.attributes.popper = {
      ...state.attributes.popper,
      "data-popper-reference-hidden": isReferenceHidden,
      "data-popper-escaped": hasPopperEscaped,
    };
  },
};
