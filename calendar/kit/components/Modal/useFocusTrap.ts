/*
 * Ties a `FocusTrap` to the element in `scopeRef`. One effect follows the element, the other
 * follows `enabled`, and both share the `trap` reference. The first has to stand before the
 * second, which activates the trap that the first has just made.
 */
import { type RefObject, useRef } from "react";
import { useIsomorphicLayoutEffect } from "../../../../mail/kit/core/hooks.ts";
import { FocusTrap } from "./FocusTrap.ts";
import { useRestoreFocus } from "./useRestoreFocus.ts";

interface FocusTrapProps {
  scopeRef: RefObject<HTMLElement | null>;
  enabled: boolean;
  autoFocus?: boolean | undefined;
  restoreFocus?: boolean | undefined;
  restoreFocusRef?: RefObject<HTMLElement | null> | undefined;
}

/** Keeps the focus inside whatever element the reference holds. */
export function useFocusTrap({
  scopeRef,
  enabled,
  autoFocus = true,
  restoreFocus = true,
  restoreFocusRef,
}: FocusTrapProps): void {
  const trap = useRef<FocusTrap | null>(null);
  // Before the trap moves the focus.
  useRestoreFocus({ enabled: enabled && restoreFocus, restoreFocusRef });

  // Has no dependency list, since a reference can get another element without any value here
  // changing: the element is compared after each render.
  useIsomorphicLayoutEffect(() => {
    const scope = scopeRef.current;
    if (scope === (trap.current?.getScope() ?? null)) {
      trap.current?.setOptions({ autoFocus });
      return;
    }
    // The old trap has to let go before its reference is overwritten.
    trap.current?.deactivate();
    trap.current = scope && new FocusTrap(scope, { autoFocus });
    if (enabled) {
      trap.current?.activate();
    }
  });

  useIsomorphicLayoutEffect(() => {
    if (!enabled) {
      return undefined;
    }
    trap.current?.activate();
    return () => trap.current?.deactivate();
  }, [enabled]);
}
