import { toClassName } from "../core/entity.ts";
import type { LayerProps } from "../Popup2/types.ts";

export interface ModalProps extends LayerProps {
  theme?: "normal";
  /** Of the content in its cell. */
  verticalAlign?: "top" | "middle" | "bottom";
}

export function Modal({ visible, children, mix, cls }: ModalProps) {
  return visible ? (
    <div className={toClassName({ block: "modal" }, mix, cls)}>{children}</div>
  ) : null;
}
Modal.displayName = "modal";
