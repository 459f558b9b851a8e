/*
 * Shows a hint about what an edit will reach, with a link inside the translated sentence that
 * switches to the other choice.
 */
import { I18N } from "../../../core/texts/I18N.tsx";
import type { Editing } from "../../../event/prompts/useEventForm.ts";
import { Link } from "../../../kit/wrappers/index.ts";
import styles from "./views.module.css";

/** Tells which part of a series is edited, and leads to the other. */
export function TouchRepetitionWarning({ editing }: { editing: Editing }) {
  const { applyToFuture, event } = editing;
  // Used only when the series isn't being edited: an event with `isRecurrence` has a hint of its
  // own.
  const ofOne = event.isRecurrence ? "editingHint_exception" : "editingHint_oneEvent";
  // The handler is the opposite of the current state: while the series is edited, the link leads
  // to the one event.
  const handleClick = applyToFuture
    ? editing.onEditOneEventOfSeriesClick
    : editing.onEditSeriesClick;
  return (
    <p className={`${styles.warning} qa-TouchEventRepetitionWarning`}>
      <I18N keyset="event" loc={applyToFuture ? "editingHint_series" : ofOne}>
        <Link data-ref="link" onClick={() => handleClick()} />
      </I18N>
    </p>
  );
}
