import { type RefObject, useRef } from "react";
import { focusElement } from "../../../../mail/kit/core/focus.ts";
import { useIsomorphicLayoutEffect } from "../../../../mail/kit/core/hooks.ts";
import { isFocusable } from "./focusable.ts";

interface RestoreFocusOptions {
  enabled: boolean;
  /** Gets the focus instead of the element that had it before. */
  restoreFocusRef?: RefObject<HTMLElement | null> | undefined;
}

/** Gives the focus back to where it was, as soon as this is disabled or gone. */
export function useRestoreFocus({ enabled, restoreFocusRef }: RestoreFocusOptions): void {
  const wasEnabled = useRef(false);
  const previous = useRef<Element | null>(null);
  if (enabled && !wasEnabled.current) {
    // Read while drawing: no effect has moved the focus yet.
    previous.current = document.activeElement;
  }
  wasEnabled.current = enabled;

  useIsomorphicLayoutEffect(() => {
    if (!enabled) {
      return undefined;
    }
    return () => {
      const target = restoreFocusRef?.current ?? previous.current;
      previous.current = null;
      if (
        target instanceof HTMLElement &&
        target !== document.activeElement &&
        document.body.contains(target) &&
        isFocusable(target)
      ) {
        focusElement(target);
      }
    };
  }, [enabled, restoreFocusRef]);
}
