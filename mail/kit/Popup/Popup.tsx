/*
 * Draws the popup's box into a `Portal` and hands it to `useOverlay`, which holds it on the stack
 * while it is visible. It computes no place itself: its refs and `style` let a wrapper do so. The
 * tail's component comes from the registry, so it can be exchanged.
 */
import { type ComponentType, type HTMLAttributes, type Ref, useMemo, useRef } from "react";
import { useForkRef } from "../core/refs.ts";
import { useOverlay } from "../Overlay/useOverlay.ts";
import { Portal } from "../Portal/Portal.tsx";
import { useComponentRegistry } from "../registry/registry.tsx";
import type { AnchorRef, PopupProps } from "../types.ts";
import { cnPopup } from "./cnPopup.ts";
import "./Popup.css";

interface PopupParts {
  Tail: ComponentType<HTMLAttributes<HTMLDivElement> & { ref?: Ref<HTMLDivElement> | undefined }>;
}

/**
 * One shared array, as a new one on each render would defeat the `useMemo` below.
 */
const NONE: readonly AnchorRef[] = [];

/** A box above the page that Escape and presses outside ask to close. */
export function Popup({
  visible,
  keepMounted,
  scope,
  zIndex,
  direction,
  hasTail,
  tailSize,
  tailRef,
  addonBefore,
  addonAfter,
  children,
  onClose,
  unstable_essentialRefs = NONE,
  unstable_onRenderTail,
  innerRef,
  style,
  className,
  theme,
  view,
  nonvisual,
  ...rest
}: PopupProps) {
  const { Tail } = useComponentRegistry<PopupParts>(cnPopup());
  const ownRef = useRef<HTMLDivElement>(null);
  // The popup's own box is always among them, so a press in it does not close. The list keeps its
  // identity until the extra refs change.
  const essentialRefs = useMemo(
    () => [ownRef, ...unstable_essentialRefs],
    [unstable_essentialRefs],
  );
  useOverlay({ visible, onClose, essentialRefs });
  const ref = useForkRef(ownRef, innerRef);

  const renderTail = () => <Tail ref={tailRef} style={{ width: tailSize, height: tailSize }} />;

  // `theme`, `view` and `nonvisual` were taken out of `rest` so that they do not end up on the
  // `div`.
  return (
    <Portal scope={scope} visible={visible} keepMounted={keepMounted}>
      <div
        {...rest}
        ref={ref}
        className={cnPopup({ visible }, [className])}
        data-popper-placement={direction}
        style={zIndex === undefined ? style : { ...style, zIndex }}
      >
        {addonBefore}
        {typeof children === "function" ? children({ tailRef }) : children}
        {addonAfter}
        {unstable_onRenderTail ? unstable_onRenderTail(renderTail()) : hasTail && renderTail()}
      </div>
    </Portal>
  );
}
Popup.displayName = cnPopup();
