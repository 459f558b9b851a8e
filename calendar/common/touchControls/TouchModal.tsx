/*
 * Puts its children and an optional cross into a Modal. The caller's props are spread after the
 * bottom alignment and may override it. A tap on the cross only calls onCloseClick: hiding the
 * sheet is up to the owner.
 */
import { classNames } from "../../../mail/shared/classNames.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { Modal, type ModalProps } from "../../kit/blocks/Modal/Modal.tsx";
import styles from "./TouchModal.module.css";

export interface TouchModalProps extends ModalProps {
  /** Gives the sheet a cross. */
  onCloseClick?: (() => void) | undefined;
}

/** A sheet at the foot of the screen. */
export const TouchModal = ({ cls, children, onCloseClick, ...modal }: TouchModalProps) => (
  <Modal verticalAlign="bottom" {...modal} cls={classNames(styles.wrap, cls)}>
    {children}
    {onCloseClick && (
      <button
        type="button"
        className={styles.close}
        aria-label={Localizer.get("common", "close")}
        onClick={() => onCloseClick()}
      >
        <SvgIcon glyph={SvgIcon.GLYPHS.close} />
      </button>
    )}
  </Modal>
);
