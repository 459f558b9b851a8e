/*
 * Joins `usePopper` to the popup for `target="anchor"`: it turns the props into placement options
 * and hands the popup and tail nodes to the hook through refs. `direction` is not passed on, so
 * the library alone writes the attribute that tells the side.
 */
import { useMemo } from "react";
import { withBemMod } from "../core/modifiers.tsx";
import { useForkRef } from "../core/refs.ts";
import { usePopper } from "../Popper/usePopper.ts";
import type { PopupProps } from "../types.ts";
import { cnPopup } from "./cnPopup.ts";
import { directions } from "./directions.ts";

/** Out of view until the popup has its place. */
const WAITING = { top: -9999, left: -9999, position: "fixed" } as const;

/** Stands a popup beside its anchor, on the first side that has room. */
export const withTargetAnchor = /* @__PURE__ */ withBemMod<PopupProps>(
  cnPopup(),
  { target: "anchor" },
  (Popup) =>
    function AnchoredPopup({
      target,
      anchor,
      direction = directions,
      hasTail = false,
      mainOffset = hasTail ? 0 : 4,
      secondaryOffset,
      tailOffset,
      viewportOffset,
      modifiers,
      motionless,
      boundary,
      visible = false,
      style,
      innerRef,
      tailRef,
      ...rest
    }) {
      // `mainOffset` is 0 with a tail because the offset step already adds half the tail's width.
      const { setArrowRef, setPopupRef } = usePopper({
        anchorRef: anchor,
        placement: direction,
        enabled: visible,
        marginThreshold: viewportOffset,
        offset: [secondaryOffset, mainOffset],
        unsafe_tailOffset: tailOffset,
        motionless,
        modifiers,
        boundary,
        children: rest.children,
      });
      // A stable list keeps the popup's own memo, and the overlay's effect behind it, from running
      // anew on each render.
      const essentialRefs = useMemo(() => (anchor ? [anchor] : []), [anchor]);
      // `WAITING` holds until the library writes `position`, `left` and `top` on the element. The
      // owner's `style` is spread later and wins over it.
      return (
        <Popup
          {...rest}
          hasTail={hasTail}
          visible={visible}
          innerRef={useForkRef(setPopupRef, innerRef)}
          tailRef={useForkRef(setArrowRef, tailRef)}
          style={{ ...WAITING, ...style }}
          unstable_essentialRefs={essentialRefs}
        />
      );
    },
);
