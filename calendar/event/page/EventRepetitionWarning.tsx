/*
 * Shows a hint with a link that switches between editing one event and editing its series. The
 * hint's text and the link's handler both follow applyToFuture, so they have to be changed
 * together.
 */
import { I18N } from "../../core/texts/I18N.tsx";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { Link } from "../../kit/wrappers/index.ts";
import { useEventForm } from "../prompts/useEventForm.ts";
import styles from "./EventForm.module.css";

/** Tells whether one event or its series is edited, and leads to the other. */
export function EventRepetitionWarning() {
  const { editing, rights } = useEventForm();
  // Nothing is shown for a new event, for one that can still be attached, or for one that doesn't
  // repeat.
  if (!editing || rights.canAttach || !editing.event.isOneOfMany) {
    return null;
  }
  const { applyToFuture, event } = editing;
  // Used only when applyToFuture is false; a changed occurrence has a wording of its own.
  const ofOne = event.isRecurrence ? "editingHint_exception" : "editingHint_oneEvent";
  const handleClick = applyToFuture
    ? editing.onEditOneEventOfSeriesClick
    : editing.onEditSeriesClick;
  return (
    <div className={`${styles.warning} qa-EventRepetitionWarning`}>
      <SvgIcon glyph={SvgIcon.GLYPHS.warningSmall} width={16} height={16} />
      <span>
        <I18N keyset="event" loc={applyToFuture ? "editingHint_series" : ofOne}>
          <Link data-ref="link" onClick={() => handleClick()} />
        </I18N>
      </span>
    </div>
  );
}
