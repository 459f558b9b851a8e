/*
 * Sets the popup's minimum width twice: once before the first measurement, then on every update
 * from the measured anchor.
 */
import type { Modifier } from "@popperjs/core";

/** Makes a popup at least as wide as its anchor. */
export const applyMinWidth: Modifier<"applyMinWidth", object> = {
  name: "applyMinWidth",
  enabled: true,
  phase: "beforeWrite",
  requires: ["computeStyles"],
  fn({ state }) {
    state.styles.popper = {
      ...state.styles.popper,
      minWidth: `${state.rects.reference.width}px`,
    };
  },
  // Without this, the first placement could reckon with a narrower popup.
  effect({ state: { elements } }) {
    if (elements.reference instanceof HTMLElement) {
      elements.popper.style.minWidth = `${elements.reference.offsetWidth}px`;
    }
  },
};
