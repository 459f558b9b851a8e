import { useLayoutEffect, useRef } from "react";
import { useSelector } from "react-redux";
import { getFormInitialValuesSelector } from "../../core/eventForm/selectors.ts";
import type { FieldProps } from "./fieldProps.ts";
import { useFieldValue } from "./useFieldValue.ts";

/** Runs when a value is another one than at the last drawing, not at the first. */
function useValueChange<Value>(value: Value, onChange: (value: Value) => void): void {
  const last = useRef(value);
  useLayoutEffect(() => {
    if (last.current !== value) {
      last.current = value;
      onChange(value);
    }
  });
}

/** What the participants may do, and how one right follows from another, or from the organizer. */
export function useDependentRights(field: Pick<FieldProps, "form" | "selector">) {
  const [organizer] = useFieldValue(field, "organizer");
  const [canEdit, setCanEdit] = useFieldValue(field, "participantsCanEdit");
  const [canInvite, setCanInvite] = useFieldValue(field, "participantsCanInvite");
  const initial = useSelector(getFormInitialValuesSelector(field.form));

  // An organizer may let everybody edit all that he organizes.
  const letsAllEdit = Boolean(initial?.organizerLetToEditAnyMeeting);
  const isFirstOrganizer = organizer?.email === initial?.organizer?.email;
  useValueChange(organizer?.email, () => {
    if (letsAllEdit) {
      setCanEdit(isFirstOrganizer || Boolean(initial?.originalParticipantsCanEdit));
    }
  });

  // Whoever may edit may invite, too.
  const wasInviteGiven = useRef(false);
  useValueChange(canEdit, () => {
    if (canEdit && !canInvite) {
      wasInviteGiven.current = true;
      setCanInvite(true);
    } else if (!canEdit && wasInviteGiven.current) {
      wasInviteGiven.current = false;
      setCanInvite(false);
    }
  });

  return {
    canEdit: { value: Boolean(canEdit), onChange: setCanEdit },
    canInvite: { value: Boolean(canInvite), onChange: setCanInvite },
    isEditFixed: letsAllEdit && isFirstOrganizer,
    isInviteFixed: Boolean(canEdit),
  };
}
