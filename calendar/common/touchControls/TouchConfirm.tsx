/*
 * Lays a question, an optional box to tick and two buttons inside a TouchModal. Props it doesn't
 * take out itself, onCloseClick among them, go on to the sheet. The agree button needs both the
 * owner's leave and the tick, while the disagree button heeds only its own flag.
 */
import { VornButton, VornCheckbox } from "../../kit/wrappers/index.ts";
import type { ConfirmProps } from "../Confirm.tsx";
import { useConfirmation } from "../useConfirmation.ts";
import styles from "./TouchConfirm.module.css";
import { TouchModal, type TouchModalProps } from "./TouchModal.tsx";

export interface TouchConfirmProps extends ConfirmProps, Pick<TouchModalProps, "onCloseClick"> {
  disagreeDisabled?: boolean | undefined;
  agreeDisabled?: boolean | undefined;
}

/** A question to answer with yes or no, on a phone. */
export function TouchConfirm({
  className,
  text,
  confirmText,
  disagreeText,
  disagreeDisabled,
  onDisagreeClick,
  agreeText,
  agreeDisabled,
  onAgreeClick,
  ...modal
}: TouchConfirmProps) {
  // Without confirmText, mayAgree is true from the start. When text is a string, a change of it or
  // of confirmText clears the tick; for other nodes only confirmText counts.
  const { mayAgree, checkbox } = useConfirmation(text, confirmText);
  const look = { size: "n", view: "default", tone: "default", cls: styles.button } as const;
  return (
    <TouchModal {...modal} cls={className}>
      <div className={styles.text}>{text}</div>
      {confirmText && (
        <div className={styles.confirmation}>
          <VornCheckbox {...checkbox} cls={styles.confirmText}>
            {confirmText}
          </VornCheckbox>
        </div>
      )}
      <div className={styles.buttonsContainer}>
        <VornButton
          {...look}
          text={disagreeText}
          disabled={disagreeDisabled}
          onClick={onDisagreeClick}
        />
        <VornButton
          {...look}
          theme="action"
          text={agreeText}
          disabled={agreeDisabled || !mayAgree}
          onClick={onAgreeClick}
        />
      </div>
    </TouchModal>
  );
}
