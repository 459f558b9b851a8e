import { useRef } from "react";
import { useSelector } from "react-redux";
import { getFormInitialValuesSelector } from "../../core/eventForm/selectors.ts";
import type { FieldProps } from "./fieldProps.ts";
import { useFieldValue } from "./useFieldValue.ts";
import { useValueChange } from "./useValueChange.ts";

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
