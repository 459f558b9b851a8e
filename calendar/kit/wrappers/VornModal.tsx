/*
 * Gives the modal the calendar's default theme and tells the overlay context when a dialog comes
 * to the front or goes away. The callbacks are read through a ref, so new ones don't rerun the
 * effects.
 */
import { useContext, useLayoutEffect, useRef } from "react";
import { useUpdateEffect } from "../../../mail/kit/core/hooks.ts";
import { Modal, type ModalProps } from "../blocks/Modal/Modal.tsx";
import { useLatest } from "../blocks/Popup2/useLatest.ts";
import { OverlayContext } from "./OverlayContext.ts";

export function VornModal({ theme = "normal", ...props }: ModalProps) {
  const visible = Boolean(props.visible);
  const overlay = useLatest(useContext(OverlayContext));
  const hasToldBack = useRef(false);

  useUpdateEffect(() => {
    const { overlayToBack, overlayToFront } = overlay.current;
    (visible ? overlayToBack : overlayToFront)?.();
    hasToldBack.current = visible;
  }, [visible, overlay]);

  // Covers a modal that is removed while still open. After an ordinary close the flag is false, so
  // overlayToFront isn't called a second time.
  useLayoutEffect(
    () => () => {
      if (hasToldBack.current) {
        overlay.current.overlayToFront?.();
      }
    },
    [overlay],
  );

  return <Modal {...props} theme={theme} />;
}
