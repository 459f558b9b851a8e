import { useRef } from "react";
import { useFocusTrap } from "../../components/Modal/useFocusTrap.ts";
import { useKeyboardFocus } from "../../useKeyboardFocus.ts";
import { toClassName } from "../core/entity.ts";
import type { LayerProps } from "../Popup2/types.ts";
import { useLayer } from "../Popup2/useLayer.tsx";
import { useOutsideClick } from "../Popup2/useOutsideClick.ts";
import "./Modal.css";

/** Above all popups that a dialog doesn't hold itself. */
export const ZINDEX_GROUP_LEVEL = 20;

export interface ModalProps extends LayerProps {
  theme?: "normal";
  /** Of the content in its cell. */
  verticalAlign?: "top" | "middle" | "bottom";
}

/** A dialog in the middle of the window, above a veil. */
export function Modal({ theme = "normal", verticalAlign, onOutsideClick, ...props }: ModalProps) {
  const { autoclosable, children } = props;
  const visible = Boolean(props.visible);
  const layer = useLayer({
    visible,
    scope: props.scope,
    zIndexGroupLevel: props.zIndexGroupLevel || ZINDEX_GROUP_LEVEL,
  });
  const content = useRef<HTMLDivElement>(null);
  useKeyboardFocus(content, visible);
  // After a click the focus stays where it was, until Tab brings it in.
  useFocusTrap({ scopeRef: content, enabled: visible, autoFocus: false, restoreFocus: false });

  useOutsideClick({
    isDialog: true,
    isListening: visible && Boolean(autoclosable || onOutsideClick),
    // The veil alone: what the dialog has opened is drawn elsewhere.
    isOutside: (node) =>
      Boolean(layer.element.current?.contains(node)) && !content.current?.contains(node),
    onOutsideClick,
  });

  // Only a modal that has been shown is drawn at all.
  const mods = { theme, autoclosable, visible, js: "inited", "has-animation": true };
  return layer.draw(
    <div
      ref={layer.element}
      className={toClassName({ block: "modal", mods }, props.mix, props.cls)}
      style={{ zIndex: layer.zIndex, ...props.style }}
    >
      <div className="modal__table">
        <div className="modal__cell" style={{ verticalAlign }}>
          <div
            className="modal__content"
            ref={content}
            // It was answered already: what is pressed while it fades would answer twice.
            onClickCapture={visible ? undefined : (event) => event.stopPropagation()}
          >
            {children}
          </div>
        </div>
      </div>
    </div>,
  );
}
Modal.displayName = "modal";
