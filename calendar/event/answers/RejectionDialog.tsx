/*
 * A modal with a text field passes a refusal and its reason up through onRefuse, or a change of
 * mind through onCancel; whether it is visible is decided by the parent. The contents are mounted
 * anew at an opening, but the typed reason is kept in the state of the component around them, so
 * it is lost only when the component itself is unmounted.
 */
import { useEffect, useState } from "react";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornButton, VornModal, VornTextarea } from "../../kit/wrappers/index.ts";
import { EVENT_INVITATION_REJECTION_REASON } from "../fields/constants.ts";
import styles from "./answers.module.css";

interface RejectionDialogProps {
  visible: boolean;
  /** A refusal can't be sent now. */
  disabled: boolean;
  /** This occurrence, and not the others. */
  canRefuseOne: boolean;
  /**
   * Where there is nothing to choose, applyToAll is true: with canRefuseOne false the main button
   * gives !false. With canRefuseOne true the main button gives false and the additional one true.
   */
  onRefuse: (applyToAll: boolean, reason: string) => void;
  onCancel: () => void;
}

/** Until the dialog has begun to fade. */
const CONTENT_TIME = 50;

/** Takes a word for the organizer from somebody who won't come. The word stays when one thinks again. */
export function RejectionDialog({
  visible,
  disabled,
  canRefuseOne,
  onRefuse,
  onCancel,
}: RejectionDialogProps) {
  const [reason, setReason] = useState("");
  const [isFading, setIsFading] = useState(false);
  useEffect(() => {
    if (visible) {
      // Raised at the opening and not at the closing, so that it is already true in the render
      // where visible turns false. Otherwise that render would have no contents.
      setIsFading(true);
      return undefined;
    }
    const timer = setTimeout(() => setIsFading(false), CONTENT_TIME);
    // An opening within the 50 ms stops the timer. If it ran on, it would lower isFading under a
    // visible dialog, and the next closing would empty the modal at once.
    return () => clearTimeout(timer);
  }, [visible]);
  return (
    <VornModal autoclosable visible={visible} onOutsideClick={onCancel}>
      {(visible || isFading) && (
        <div className={`${styles.refusal} qa-EventDecision-Popup`}>
          <VornTextarea
            cls={styles.reason}
            rows={4}
            text={reason}
            placeholder={Localizer.get("event", "rejectionTextAreaPlaceholder")}
            controlAttrs={{ autoFocus: true, maxLength: EVENT_INVITATION_REJECTION_REASON }}
            onChange={setReason}
          />
          <div className={styles.buttons}>
            <VornButton
              cls="qa-EventDecision-Cancel"
              text={Localizer.get("event", "rejectionButtonCancel")}
              onClick={onCancel}
            />
            {canRefuseOne && (
              <VornButton
                cls="qa-EventDecision-RejectAllEvents"
                disabled={disabled}
                text={Localizer.get("event", "rejectionButtonRejectAll")}
                onClick={() => onRefuse(true, reason)}
              />
            )}
            <VornButton
              theme="action"
              cls="qa-EventDecision-RejectThisEvent"
              disabled={disabled}
              text={Localizer.get(
                "event",
                canRefuseOne ? "rejectionButtonRejectOne" : "rejectionButtonReject",
              )}
              onClick={() => onRefuse(!canRefuseOne, reason)}
            />
          </div>
        </div>
      )}
    </VornModal>
  );
}
