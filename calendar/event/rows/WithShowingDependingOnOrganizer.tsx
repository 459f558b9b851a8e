/*
 * Wraps a form's field so that it can vanish with the user's part in the event. While the
 * organizer can't be changed, the field is shown without a look at the people; otherwise the
 * user's address must be the organizer's or an attendee's in the form's current values.
 */
import type { ComponentType } from "react";
import { useSelector } from "react-redux";
import { getDisplayName } from "../../../mail/kit/core/getDisplayName.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { getFormValuesSelector } from "../../core/eventForm/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { containsEmail } from "../helpers/containsEmail.ts";

interface PersonalFieldProps {
  form: string;
  canChangeOrganizer?: boolean | undefined;
}

/** Optional attendees have no settings of their own in an event. */
const takesPart = (values: EventFormValues | undefined, email: string | null): boolean =>
  email !== null &&
  (values?.organizer?.email === email || containsEmail(email, values?.attendees ?? []));

/** Hides what is the user's own in an event that may have become other people's. */
export function WithShowingDependingOnOrganizer<Props extends PersonalFieldProps>(
  Field: ComponentType<Props>,
): ComponentType<Props> {
  const Personal = (props: Props) => {
    const { form, canChangeOrganizer } = props;
    // The selector yields a boolean, so edits that leave the answer as it was cause no render
    // here.
    const isShown = useSelector(
      (state: CalendarState) =>
        !canChangeOrganizer || takesPart(getFormValuesSelector(form)(state), state.settings.email),
    );
    // Hiding unmounts the field, and state kept inside it is lost.
    return isShown && <Field {...props} />;
  };
  Personal.displayName = `WithShowingDependingOnOrganizer(${getDisplayName(Field)})`;
  return Personal;
}
