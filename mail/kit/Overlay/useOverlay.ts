import { useState } from "react";
import { useIsomorphicLayoutEffect } from "../core/hooks.ts";
import type { AnchorRef, CloseHandler, CloseStrategy, OverlayOptions } from "../types.ts";
import { OverlayManager } from "./OverlayManager.ts";

interface UseOverlayProps {
  visible: boolean | undefined;
  onClose?: CloseHandler | undefined;
  /** A press inside these closes nothing. */
  essentialRefs?: readonly AnchorRef[] | undefined;
  /** Whether the press closes, or the click that it begins; the first render decides. */
  unsafe_strategy?: CloseStrategy | undefined;
}

const NONE: readonly AnchorRef[] = [];

/** Keeps a visible overlay on the page's stack, by one record that is changed in place. */
export function useOverlay({
  visible,
  onClose,
  essentialRefs = NONE,
  unsafe_strategy = "pressdown",
}: UseOverlayProps): void {
  const [options] = useState<OverlayOptions>(() => ({
    onClose,
    refs: essentialRefs,
    closeStrategy: unsafe_strategy,
  }));

  useIsomorphicLayoutEffect(() => {
    options.onClose = onClose;
    options.refs = essentialRefs;
  }, [options, onClose, essentialRefs]);

  useIsomorphicLayoutEffect(() => {
    if (!visible) {
      return undefined;
    }
    const manager = OverlayManager.getInstance();
    manager.addOverlay(options);
    return () => manager.removeOverlay(options);
  }, [options, visible]);
}
