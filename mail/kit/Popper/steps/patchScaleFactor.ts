/*
 * Corrects the measured rect of a scaled anchor once, in the second run, before the popup's
 * offsets are computed from it.
 */
import type { Instance, Modifier } from "@popperjs/core";

interface CountedInstance extends Instance {
  /**
   * Runs so far, kept on the instance, so a new instance counts from 0 again.
   */
  __patchCounter?: number;
}

const UNSCALED = [1, 1] as const;
const isZero = (value = 0) => Math.abs(value) < 1e-6;
const toCents = (value: number) => Number(value.toFixed(2));

/** The element's own scale; turned, mirrored and vanished elements count as unscaled. */
function getScale(element: Element): readonly [x: number, y: number] {
  const style = getComputedStyle(element);
  const values = /^matrix\((.+)\)$/.exec(style.transform || style.webkitTransform)?.[1];
  const [x = 1, skewY, skewX, y = 1] = (values ?? "").split(", ").map(Number);
  return values && isZero(skewY) && isZero(skewX) && x > 0 && y > 0 ? [x, y] : UNSCALED;
}

/** An anchor that is still growing when its popup opens counts with its full size. */
export const patchScaleFactor: Modifier<"patchScaleFactor", object> = {
  name: "patchScaleFactor",
  enabled: true,
  phase: "beforeRead",
  requires: ["popperOffsets"],
  fn({ state, instance }) {
    const counted: CountedInstance = instance;
    const { __patchCounter: runs = 0 } = counted;
    const anchor = state.elements.reference;
    if (runs > 2 || !(anchor instanceof HTMLElement)) {
      return;
    }
    const [scaleX, scaleY] = getScale(anchor);
    // Run 0 is the one that `usePopper` forces; run 1 is the library's own deferred update.
    if (runs === 1 && (scaleX !== 1 || scaleY !== 1)) {
      const { x, y, width, height } = state.rects.reference;
      // Growth is taken from the middle: under scale 0.5 an anchor measures 50 by 10 at 175, 155,
      // so its full 100 by 20 starts at 175 - 25 = 150 and 155 - 5 = 150.
      const full = { width: toCents(width / scaleX), height: toCents(height / scaleY) };
      state.rects.reference = {
        x: Math.round(x - (full.width - width) / 2),
        y: Math.round(y - (full.height - height) / 2),
        ...full,
      };
    }
    counted.__patchCounter = runs + 1;
  },
};
