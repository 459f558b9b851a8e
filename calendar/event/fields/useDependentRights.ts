import { useRef } from "react";
import { useSelector } from "react-redux";
import { useUpdateEffect } from "../../../mail/kit/core/hooks.ts";
import { getFormInitialValuesSelector } from "../../core/eventForm/selectors.ts";
import type { FieldProps } from "./fieldProps.ts";
import { useFieldValue } from "./useFieldValue.ts";

/** What the participants may do, and how one right follows from another, or from the organizer. */
export function useDependentRights(field: Pick<FieldProps, "form" | "selector">) {
  const [organizer] = useFieldValue(field, "organizer");
  const [canEdit, setCanEdit] = useFieldValue(field, "participantsCanEdit");
  const [canInvite, setCanInvite] = useFieldValue(field, "participantsCanInvite");
  const initial = useSelector(getFormInitialValuesSelector(field.form));

  // An organizer may let everybody edit all that he organizes.
  const letsAllEdit = Boolean(initial?.organizerLetToEditAnyMeeting);
  const isFirstOrganizer = organizer?.email === initial?.organizer?.email;
  useUpdateEffect(() => {
    if (letsAllEdit) {
      setCanEdit(isFirstOrganizer || Boolean(initial?.originalParticipantsCanEdit));
    }
  }, [organizer?.email]);

  // Whoever may edit may invite, too.
  const wasInviteGiven = useRef(false);
  useUpdateEffect(() => {
    if (canEdit && !canInvite) {
      wasInviteGiven.current = true;
      setCanInvite(true);
    } else if (!canEdit && wasInviteGiven.current) {
      wasInviteGiven.current = false;
      setCanInvite(false);
    }
  }, [canEdit]);

  return {
    canEdit: { value: Boolean(canEdit), onChange: setCanEdit },
    canInvite: { value: Boolean(canInvite), onChange: setCanInvite },
    isEditFixed: letsAllEdit && isFirstOrganizer,
    isInviteFixed: Boolean(canEdit),
  };
}
