/*
 * Draws a modal with a question, an optional checkbox and two buttons. It keeps no state in its
 * own body: `useConfirmation` supplies the checkbox's props and tells whether one may agree, and
 * the owner decides through `visible` whether the modal shows.
 */
import type { ReactNode } from "react";
import { classNames } from "../../mail/shared/classNames.ts";
import { VornButton, VornCheckbox, VornModal, type VornModalProps } from "../kit/wrappers/index.ts";
import styles from "./Confirm.module.css";
import { useConfirmation } from "./useConfirmation.ts";

export interface ConfirmProps
  extends Pick<VornModalProps, "visible" | "autoclosable" | "onOutsideClick"> {
  className?: string | undefined;
  /** The question. */
  text: ReactNode;
  /** Labels a box that must be ticked before one may agree. */
  confirmText?: string | undefined;
  disagreeText: string;
  agreeText: string;
  onDisagreeClick?: (() => void) | undefined;
  /**
   * The click does nothing but call this, so hiding the dialog afterwards is up to the owner. The
   * same holds for disagreeing.
   */
  onAgreeClick?: (() => void) | undefined;
}

/** A question to answer with yes or no. */
export function Confirm({
  className,
  text,
  confirmText,
  disagreeText,
  agreeText,
  onDisagreeClick,
  onAgreeClick,
  ...modal
}: ConfirmProps) {
  // `mayAgree` blocks only the agreeing button; one can disagree at any time.
  const { mayAgree, checkbox } = useConfirmation(text, confirmText);
  // `cls` comes after the spread, so the `qa-Confirm` class can't be overwritten by the passed
  // props. An empty `confirmText` draws no checkbox, just like a missing one.
  return (
    <VornModal {...modal} cls={classNames("qa-Confirm", className)}>
      <div className={styles.content}>
        <p className={styles.text}>{text}</p>
        {confirmText && (
          <VornCheckbox {...checkbox} cls={styles.confirmation}>
            {confirmText}
          </VornCheckbox>
        )}
        <div className={styles.buttons}>
          <VornButton cls="qa-Confirm-Disagree" text={disagreeText} onClick={onDisagreeClick} />
          <VornButton
            theme="action"
            cls="qa-Confirm-Agree"
            text={agreeText}
            disabled={!mayAgree}
            onClick={onAgreeClick}
          />
        </div>
      </div>
    </VornModal>
  );
}
