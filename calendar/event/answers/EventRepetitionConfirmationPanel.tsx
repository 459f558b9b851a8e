/*
 * Two buttons answer whether a repeating meeting goes on: one dispatches a confirmation, the other
 * a deletion of the whole series. Both send a metric, lock the panel and give the action a pair of
 * callbacks, through which the outcome comes back.
 */
import { useState } from "react";
import { useDispatch } from "react-redux";
import type { Action, Dispatch } from "redux";
import { eventActions } from "../../core/events/actions.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornButton } from "../../kit/wrappers/index.ts";
import type { SendMetric } from "../fields/fieldProps.ts";
import styles from "./answers.module.css";

interface EventRepetitionConfirmationPanelProps {
  event: EventRecord;
  sendMetric: SendMetric;
  onConfirmSuccess?: (() => void) | undefined;
  onDeleteSuccess?: (() => void) | undefined;
}

/**
 * First level of both metrics; the second one tells the answers apart.
 */
const METRIC = "Подтверждение актуальности повторяющейся встречи";

/** Asks the organizer whether a meeting that has repeated for long still takes place. */
export function EventRepetitionConfirmationPanel({
  event,
  sendMetric,
  onConfirmSuccess,
  onDeleteSuccess,
}: EventRepetitionConfirmationPanelProps) {
  const dispatch = useDispatch<Dispatch<Action>>();
  // Shared by both buttons, so that a second answer can't be given while the first is under way.
  // Only a failure resets it: after a success the buttons stay locked, and the panel doesn't take
  // itself away.
  const [isBusy, setIsBusy] = useState(false);
  const handleFailure = () => setIsBusy(false);
  const confirm = () => {
    // Sent at the press, before the outcome is known, so a failed try is counted too, and so is
    // each repeated one.
    sendMetric([METRIC, "Подтвердили"]);
    setIsBusy(true);
    dispatch(
      eventActions.confirmRepetition({
        event,
        // The wrapper gives the action a callback even when the prop is absent.
        resolve: () => onConfirmSuccess?.(),
        reject: handleFailure,
      }),
    );
  };
  const deleteSeries = () => {
    sendMetric([METRIC, "Удалили"]);
    setIsBusy(true);
    dispatch(
      eventActions.deleteEvent({
        event,
        applyToFuture: true,
        resolveForm: () => onDeleteSuccess?.(),
        rejectForm: handleFailure,
      }),
    );
  };
  return (
    <div className={styles.confirmation}>
      <span>{Localizer.get("event", "repetitionConfirmation_title")}</span>
      <VornButton
        cls="qa-RepetitionConfirmationPanel-DeleteButton"
        disabled={isBusy}
        text={Localizer.get("event", "repetitionConfirmation_no")}
        onClick={deleteSeries}
      />
      <VornButton
        theme="action"
        cls="qa-RepetitionConfirmationPanel-ConfirmButton"
        disabled={isBusy}
        text={Localizer.get("event", "repetitionConfirmation_yes")}
        onClick={confirm}
      />
    </div>
  );
}
