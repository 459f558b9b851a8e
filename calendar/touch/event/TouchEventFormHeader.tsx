/*
 * Draws the title of the page and the controls on both sides of it for three states: a new event,
 * one being read and one being edited. A missing editing object means a new event. The left button
 * stops the editing of an existing event, and otherwise keeps its own default action. The right
 * side begins the editing or saves, through the mode and the form around it.
 */
import { useSelector } from "react-redux";
import { HeaderButton } from "../../common/touchControls/HeaderButton.tsx";
import { TouchHeader } from "../../common/touchControls/TouchHeader.tsx";
import { useForm } from "../../core/forms/Form.tsx";
import { Environment } from "../../core/runtime/environment.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { Spinner } from "../../kit/wrappers/index.ts";
import { CloseButton } from "./CloseButton.tsx";
import { SaveButton } from "./PickerScreen.tsx";
import styles from "./TouchEventForm.module.css";
import { useTouchForm } from "./touchForm.ts";
import type { EditMode } from "./useEditMode.ts";
import { usePage } from "./usePageClose.ts";

/**
 * A new event is tested first, so isEditing has no say in its title.
 */
const getTitle = (isCreating: boolean, isEditing: boolean) =>
  isCreating
    ? Localizer.get("event", "newEvent")
    : isEditing
      ? Localizer.get("event", "editEvent")
      : Localizer.get("header", "editEvent_title");

/** What the page shows, the way back, and what begins or saves a change. */
export function TouchEventFormHeader({ mode }: { mode: EditMode }) {
  const { editing, isEditing } = useTouchForm();
  const { shouldCloseOnFinish } = usePage();
  const isClosedByCross = Environment.isIosApp && !isEditing && shouldCloseOnFinish;
  return (
    <TouchHeader
      title={getTitle(!editing, isEditing)}
      leftControl={
        editing && isEditing ? (
          <CloseButton isCross onClick={mode.stop} />
        ) : (
          <CloseButton isCross={!editing || isClosedByCross} />
        )
      }
      rightControl={<RightControl onEditStart={mode.start} />}
    />
  );
}

function RightControl({ onEditStart }: { onEditStart: () => void }) {
  const { editing, isEditing, rights, sendMetric } = useTouchForm();
  // The header stands outside the form element, so the save button calls handleSubmit directly and
  // needs no submit event.
  const { handleSubmit, submitting } = useForm();
  const readOnly = useSelector(isReadOnly);
  // This comes before the test for editing, so saving goes away too if the state turns read only
  // halfway through a change.
  if (readOnly) {
    return null;
  }
  if (isEditing) {
    // The spinner takes the place of the button, so a second tap can't send the same event again.
    return submitting ? (
      <span className={styles.spinner}>
        <Spinner size="xs" />
      </span>
    ) : (
      <SaveButton
        onClick={() => {
          // The metric counts the tap, not the outcome: it is sent without waiting for the save.
          handleSubmit();
          sendMetric("Сохранение события");
        }}
      />
    );
  }
  // A series that waits to be confirmed can't be saved before, and what is being deleted never.
  return (
    !rights.canAttach &&
    !editing?.deleting &&
    !editing?.event.repetitionNeedsConfirmation && (
      <HeaderButton
        glyph="edit"
        width={16}
        height={16}
        label={Localizer.get("event", "button_edit")}
        onClick={onEditStart}
      />
    )
  );
}
