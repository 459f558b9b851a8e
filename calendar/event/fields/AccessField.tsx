/*
 * Draws two permissions of the participants, editing and inviting, as one row of switches. A
 * single list pairs each permission with its text, its input and its lock, and both layouts walk
 * through that list: checkboxes on a desktop, tumblers on a touch device. The inputs and locks
 * come from one hook, so the layouts differ in looks and not in rules.
 */
import { CheckboxField } from "../../common/controls/CheckboxField.tsx";
import { TouchTumbler } from "../../common/touchControls/TouchTumbler.tsx";
import { Environment } from "../../core/runtime/environment.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import { TouchEventFormField } from "../rows/TouchEventFormField.tsx";
import styles from "./EventAccessField.module.css";
import type { FieldProps } from "./fieldProps.ts";
import touchStyles from "./TouchEventAccessField.module.css";
import { useDependentRights } from "./useDependentRights.ts";

interface AccessFieldProps extends FieldProps {
  /** On phones the row is there only while the event is edited. */
  isEditingForm?: boolean | undefined;
}

/** What the participants may do. */
export function AccessField({ readOnly, isEditingForm, ...field }: AccessFieldProps) {
  // Both rights come from one call, each with its own lock, so one can be fixed while the other
  // stays open to change.
  const { canEdit, canInvite, isEditFixed, isInviteFixed } = useDependentRights(field);
  const title = Localizer.get("event", "fieldTitle_access");
  // The name serves as React key and as the end of the qa class, as in "qa-AccessField-CanEdit":
  // renaming it changes what selectors have to look for.
  const rights = [
    {
      name: "CanEdit",
      text: Localizer.get("event", "membersCanEdit"),
      input: canEdit,
      disabled: readOnly || isEditFixed,
    },
    {
      name: "CanInvite",
      text: Localizer.get("event", "membersCanInvite"),
      input: canInvite,
      disabled: readOnly || isInviteFixed,
    },
  ];
  if (!Environment.isTouch) {
    return (
      <EventFormField label={title}>
        {rights.map(({ name, text, input, disabled }) => (
          <div key={name} className={`qa-AccessField-${name} ${styles.checkbox}`}>
            <CheckboxField input={input} text={text} disabled={disabled} />
          </div>
        ))}
      </EventFormField>
    );
  }
  // Without isEditingForm nothing is drawn here; the desktop branch above doesn't look at that
  // flag.
  return (
    isEditingForm && (
      <TouchEventFormField title={title} editingTheme>
        {rights.map(({ name, text, input, disabled }) => (
          <div key={name} className={`qa-AccessField-${name} ${touchStyles.subfield}`}>
            <span className={touchStyles.subfield_title}>{text}</span>
            <TouchTumbler
              {...input}
              className={touchStyles.tumbler}
              label={text}
              disabled={disabled}
            />
          </div>
        ))}
      </TouchEventFormField>
    )
  );
}
