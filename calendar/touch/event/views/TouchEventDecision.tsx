/*
 * Lets an invited person answer yes, maybe or no. Yes and maybe are sent to `onChange` at once,
 * while no first opens a modal with room for a reason, and only the modal's buttons send the
 * refusal. Each answer is counted as a metric before it is passed on. The modal's open state and
 * the reason live here and not in the row of buttons, so both outlast a moment when `canAnswer`
 * turns false.
 */
import { useState } from "react";
import { useSelector } from "react-redux";
import { classNames } from "../../../../mail/shared/classNames.ts";
import { TouchModal } from "../../../common/touchControls/TouchModal.tsx";
import { useBackStep } from "../../../common/useBackStep.ts";
import { Decision } from "../../../core/events/Decision.ts";
import { isUpdatingDecision } from "../../../core/events/selectors.ts";
import { queryParams } from "../../../core/router/queryParams.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import type { DecisionChange } from "../../../event/answers/EventDecision.tsx";
import { DECLINE, EVENT_INVITATION_REJECTION_REASON } from "../../../event/fields/constants.ts";
import { VornButton, VornTextarea } from "../../../kit/wrappers/index.ts";
import { useTouchForm } from "../touchForm.ts";
import styles from "./views.module.css";

interface TouchEventDecisionProps {
  uuid: string;
  /** While it can't, the word to the organizer that was begun stays. */
  canAnswer: boolean;
  /**
   * The button of this answer is drawn as pressed, and a click on it does nothing; null leaves all
   * three unpressed.
   */
  decision: Decision | null;
  /** One of several occurrences: a refusal may be for this one only. */
  multiplyRejection: boolean;
  onChange: (change: DecisionChange) => void;
}

/**
 * `as const` keeps the literal types, so that the object can be spread into buttons whose props
 * take only certain strings.
 */
const look = { size: "n", view: "default", tone: "default" } as const;

/** The answer to an invitation. */
export function TouchEventDecision(props: TouchEventDecisionProps) {
  const { uuid, canAnswer, decision, multiplyRejection, onChange } = props;
  const { sendMetric } = useTouchForm();
  // Looked up by `uuid`. While an update runs, the three answer buttons are disabled; the buttons
  // of the modal depend on `canAnswer` alone.
  const isBusy = useSelector((state: CalendarState) => isUpdatingDecision(state, { uuid }));
  // Closing the modal doesn't clear this, so a reason that was begun is still there when the modal
  // is opened again.
  const [reason, setReason] = useState("");
  // The address is read once, on the first render. Later only the "no" button opens the modal.
  const [isRefusing, setIsRefusing] = useState(() => queryParams.get("action") === DECLINE);
  // Each way out of the modal ends here: the cancel button, a tap outside, the back step and a
  // refusal that was sent. A new way out must call it too, or the parameter stays in the address.
  const close = () => {
    setIsRefusing(false);
    // A letter's link to refuse has done its work: the question must not come back by itself.
    queryParams.drop("action");
  };
  useBackStep(isRefusing, close);

  const count = (choice: string) => sendMetric(["Решение по встрече", choice]);
  // Yes and maybe offer no choice between one occurrence and the series, so they apply to all.
  const answer = (next: Decision, choice: string) => {
    count(choice);
    onChange({ decision: next, applyToAll: true });
  };
  // The reason goes along even when it is empty. `applyToAll` false refuses just this occurrence,
  // and is passed only when `multiplyRejection` offers that choice.
  const refuse = (applyToAll: boolean, choice: string) => {
    count(choice);
    onChange({ decision: Decision.NO, applyToAll, reason });
    close();
  };
  // Serves two buttons. With `multiplyRejection` it is the separate "all" button and is counted as
  // a series; without it, it is what the single confirming button does, and is counted as a plain
  // refusal. Both send `applyToAll` true.
  const refuseAll = () => refuse(true, multiplyRejection ? "Не пойду (серия событий)" : "Не пойду");

  // The order matters: the pins round the outer ends of the first and last button and join the
  // three into one strip. `value` serves as the key, as the test for the pressed state and as the
  // name of the style for the chosen answer.
  const buttons = [
    {
      value: Decision.YES,
      pin: "round-brick",
      text: Localizer.get("event", "decision_yes"),
      choose: () => answer(Decision.YES, "Пойду"),
    },
    {
      value: Decision.MAYBE,
      pin: "brick-brick",
      text: Localizer.get("event", "decision_maybe_short"),
      choose: () => answer(Decision.MAYBE, "Возможно, пойду"),
    },
    {
      value: Decision.NO,
      pin: "brick-round",
      text: Localizer.get("event", "decision_no"),
      // Nothing is sent or counted yet; that waits for a button of the modal.
      choose: () => setIsRefusing(true),
    },
  ];

  return (
    <>
      {canAnswer && (
        <div className={`${styles.decision} qa-TouchEventDecision`}>
          {buttons.map(({ value, pin, text, choose }) => (
            <VornButton
              {...look}
              key={value}
              cls={classNames(styles.answer, value === decision && styles[value])}
              pin={pin}
              text={text}
              disabled={isBusy}
              attrs={{ "aria-pressed": value === decision }}
              onClick={() => value !== decision && choose()}
            />
          ))}
        </div>
      )}
      <TouchModal visible={isRefusing} autoclosable onOutsideClick={close} onCloseClick={close}>
        <VornTextarea
          cls={styles.reason}
          rows={7}
          text={reason}
          placeholder={Localizer.get("event", "rejectionTextAreaPlaceholder")}
          controlAttrs={{ maxLength: EVENT_INVITATION_REJECTION_REASON }}
          onChange={setReason}
        />
        <div className={classNames(styles.refusal, multiplyRejection && styles.vertical)}>
          <VornButton
            {...look}
            text={Localizer.get("event", "rejectionButtonCancel")}
            onClick={close}
          />
          {multiplyRejection && (
            <VornButton
              {...look}
              text={Localizer.get("event", "rejectionButtonRejectAll")}
              disabled={!canAnswer}
              onClick={refuseAll}
            />
          )}
          <VornButton
            {...look}
            theme="action"
            disabled={!canAnswer}
            text={Localizer.get(
              "event",
              multiplyRejection ? "rejectionButtonRejectOne" : "rejectionButtonReject",
            )}
            onClick={() =>
              multiplyRejection ? refuse(false, "Не пойду (одно из серии)") : refuseAll()
            }
          />
        </div>
      </TouchModal>
    </>
  );
}
