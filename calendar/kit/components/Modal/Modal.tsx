/*
 * Renders a dialog in a portal and ties three behaviours to its visibility: the scroll lock, the
 * focus trap and closing from outside. The content element is what they share: the trap uses it as
 * its scope, and the overlay hook gets it as the essential part. The component keeps no open
 * state, so onClose only asks the parent, which must change `visible` itself.
 */
import { type HTMLAttributes, type Ref, type RefObject, useMemo, useRef } from "react";
import { cn } from "../../../../mail/kit/core/cn.ts";
import { useOverlay } from "../../../../mail/kit/Overlay/useOverlay.ts";
import { Portal } from "../../../../mail/kit/Portal/Portal.tsx";
import { usePreventScroll } from "../../../../mail/kit/scrollLock/usePreventScroll.ts";
import type { CloseHandler, PortalScope } from "../../../../mail/kit/types.ts";
import { useFocusTrap } from "./useFocusTrap.ts";
import "./Modal.css";

export const cnModal = cn("Modal");

export interface ModalProps extends HTMLAttributes<HTMLDivElement> {
  visible?: boolean | undefined;
  onClose?: CloseHandler | undefined;
  contentVerticalAlign?: "top" | "middle" | "bottom" | undefined;
  hasAnimation?: boolean | undefined;
  keepMounted?: boolean | undefined;
  preventBodyScroll?: boolean | undefined;
  /**
   * Switched separately from the scroll lock, so a dialog can do one without the other.
   */
  trapFocus?: boolean | undefined;
  /** On opening, the focus goes to the first thing inside that takes it. */
  autoFocus?: boolean | undefined;
  restoreFocus?: boolean | undefined;
  restoreFocusRef?: RefObject<HTMLElement | null> | undefined;
  scope?: PortalScope | undefined;
  zIndex?: number | undefined;
  /**
   * Refers to the outermost element in the portal, not to the one with the dialog role.
   */
  innerRef?: Ref<HTMLDivElement> | undefined;
  /**
   * Taken out of the props below so that it does not land on the div as an attribute.
   */
  theme?: "normal" | undefined;
}

/** A dialog above the page, which neither scrolls nor takes the focus while it is shown. */
export function Modal({
  visible = false,
  onClose,
  contentVerticalAlign = "middle",
  hasAnimation = true,
  keepMounted,
  preventBodyScroll = true,
  trapFocus = true,
  autoFocus,
  restoreFocus,
  restoreFocusRef,
  scope,
  zIndex,
  innerRef,
  theme: _,
  className,
  style,
  children,
  ...rest
}: ModalProps) {
  const content = useRef<HTMLDivElement>(null);
  // Memoized so that the hook gets the same array on each render, and not a new one that would
  // look like a change.
  const essentialRefs = useMemo(() => [content], []);
  // Both this and the trap also depend on `visible`, so a dialog that stays mounted while hidden
  // neither locks the page nor holds the focus.
  usePreventScroll({ enabled: preventBodyScroll && visible });
  useFocusTrap({
    scopeRef: content,
    enabled: trapFocus && visible,
    autoFocus,
    restoreFocus,
    restoreFocusRef,
  });
  // A click counts as outside when it misses the content, even if it hits the cell around it; with
  // "pressup" it must also have begun there.
  useOverlay({ visible, onClose, essentialRefs, unsafe_strategy: "pressup" });

  // The content has a tabindex of -1: Tab skips it, but the trap can focus it when nothing inside
  // can take the focus. A given zIndex overrides the one in `style`, and without it `style` is
  // passed on untouched.
  return (
    <Portal scope={scope} visible={visible} keepMounted={keepMounted}>
      <div
        {...rest}
        ref={innerRef}
        className={cnModal({ visible, hasAnimation }, [className])}
        style={zIndex === undefined ? style : { ...style, zIndex }}
      >
        <div className={cnModal("Overlay")} />
        <div className={cnModal("Wrapper")}>
          <div className={cnModal("Table")}>
            <div className={cnModal("Cell", { align: contentVerticalAlign })}>
              <div
                ref={content}
                role="dialog"
                aria-modal="true"
                tabIndex={-1}
                className={cnModal("Content")}
              >
                {children}
              </div>
            </div>
          </div>
        </div>
      </div>
    </Portal>
  );
}
Modal.displayName = cnModal();
