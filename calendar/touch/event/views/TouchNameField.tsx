/*
 * Shows the name of an event as a heading while it is read and as a one-line input while it is
 * edited. Both take the name from the same form field, so a name that was typed but not saved is
 * what the heading shows. Without the right to edit, the input is still drawn in edit mode, but
 * read-only.
 */
import { useSelector } from "react-redux";
import { getFormValuesSelector } from "../../../core/eventForm/selectors.ts";
import { Environment } from "../../../core/runtime/environment.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { EVENT_NAME } from "../../../event/fields/constants.ts";
import { useFieldValue } from "../../../event/fields/useFieldValue.ts";
import { TouchEventFormField } from "../../../event/rows/TouchEventFormField.tsx";
import { useTouchForm } from "../touchForm.ts";
import styles from "./views.module.css";

export function TouchNameField() {
  const field = useTouchForm();
  const { form, rights, isEditing, inputs } = field;
  const [name = "", write] = useFieldValue(field, "name");
  // Counts people in the current form values, not the initial ones. One attendee and an organizer
  // make 1 + 1 = 2, and so do two attendees without an organizer; a form without values gives 0.
  // The selector returns a boolean, so other changes of the form don't draw the field again.
  const isOneToOne = useSelector((state: CalendarState) => {
    const { attendees = [], organizer } = getFormValuesSelector(form)(state) ?? {};
    return attendees.length + (organizer ? 1 : 0) === 2;
  });
  return (
    <TouchEventFormField noBorder editingTheme={isEditing}>
      {isEditing ? (
        <input
          className={`${styles.textInput} ${styles.name} qa-TouchEventNameField`}
          type="text"
          autoComplete="off"
          value={name}
          maxLength={EVENT_NAME}
          placeholder={Localizer.get("event", "fieldTitle_name")}
          tabIndex={inputs.tabIndex}
          readOnly={!rights.canEdit || inputs.readOnly}
          onInput={({ currentTarget }) => write(currentTarget.value)}
        />
      ) : (
        <h1 className={styles.nameValue}>
          {name}
          {Environment.isCorp && isOneToOne && <span className={styles.label}>1x1</span>}
        </h1>
      )}
    </TouchEventFormField>
  );
}
