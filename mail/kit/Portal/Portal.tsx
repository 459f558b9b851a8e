/*
 * Decides whether the children are drawn and into which element. The target is kept in state,
 * because the element behind a scope's reference can be read only after the tree is committed; a
 * layout effect does so and draws again.
 */
import { type ReactNode, useRef, useState } from "react";
import { createPortal } from "react-dom";
import { canUseDOM } from "../core/dom.ts";
import { useIsomorphicLayoutEffect } from "../core/hooks.ts";
import type { PortalScope } from "../types.ts";

interface PortalProps {
  visible?: boolean | undefined;
  /** Stay in the page once shown. */
  keepMounted?: boolean | undefined;
  scope?: PortalScope | undefined;
  children?: ReactNode;
}

/** Draws its children elsewhere in the page, and only once they are to be seen. */
export function Portal({ visible = false, keepMounted = true, scope, children }: PortalProps) {
  const hasDocument = canUseDOM();
  const [container, setContainer] = useState<Element | null>(() =>
    hasDocument ? document.body : null,
  );
  // Outlives the draws, so content that was shown once can stay after hiding, while content never
  // shown isn't drawn early.
  const wasVisible = useRef(false);

  useIsomorphicLayoutEffect(() => {
    if (scope !== "inplace") {
      setContainer(scope ? scope.current : document.body);
    }
  }, [scope]);

  if (visible) {
    wasVisible.current = true;
  }
  if (!visible && !(hasDocument && keepMounted && wasVisible.current)) {
    return null;
  }
  if (scope === "inplace") {
    return children;
  }
  // A null container, as left by an empty reference, draws nothing.
  return container && createPortal(children, container);
}
