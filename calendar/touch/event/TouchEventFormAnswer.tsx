/*
 * Shows what the reader still has to answer: whether a series goes on, or whether they take part.
 * A series that waits for confirmation comes first and keeps the decision off the page, even when
 * nothing can be answered now. A new event asks nothing.
 */
import { useSelector } from "react-redux";
import { isReadOnly } from "../../core/status/selectors.ts";
import { EventRepetitionConfirmationPanel } from "../../event/answers/EventRepetitionConfirmationPanel.tsx";
import styles from "./TouchEventForm.module.css";
import { useTouchForm } from "./touchForm.ts";
import { TouchEventDecision } from "./views/TouchEventDecision.tsx";

/** What an event asks of those who read it. */
export function TouchEventFormAnswer() {
  const { editing, isEditing, rights, sendMetric } = useTouchForm();
  const readOnly = useSelector(isReadOnly);
  if (!editing) {
    return null;
  }
  // The confirmation panel disappears without this, while the decision stays in place and is only
  // told that it can't be answered.
  const canAnswer = !isEditing && !readOnly;
  const { event } = editing;
  if (event.repetitionNeedsConfirmation) {
    return (
      canAnswer && (
        <div className={styles.confirmation}>
          <EventRepetitionConfirmationPanel
            event={event}
            sendMetric={sendMetric}
            onDeleteSuccess={editing.onRepetitionConfirmationDeleteSuccess}
          />
        </div>
      )
    );
  }
  return (
    (rights.canAccept || rights.canReject) && (
      <TouchEventDecision
        key={event.uuid}
        uuid={event.uuid}
        canAnswer={canAnswer}
        decision={event.decision}
        multiplyRejection={editing.canRefuseOne}
        onChange={editing.onDecisionChange}
      />
    )
  );
}
