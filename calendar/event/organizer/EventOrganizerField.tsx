/*
 * Shows who organizes the event, as a plain chip when read-only and otherwise as an input that can
 * replace him. The organizer comes from the form through the given selector, and without one
 * nothing is drawn. On request it also starts a check of his availability, whose result is not
 * handled here.
 */
import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { MemberZqbble } from "../../common/people/MemberZqbble.tsx";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import { getAppliesToSeriesSelector } from "../../core/eventForm/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import type { OrganizerFieldProps } from "../fields/fieldProps.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import { OrganizerInput } from "./OrganizerInput.tsx";

export function EventOrganizerField(props: OrganizerFieldProps) {
  const { form, selector, readOnly, shouldCheckAvailability } = props;
  const dispatch = useDispatch();
  const organizer = useSelector((state: CalendarState) => selector(state, "organizer"));
  // Off while the form applies to the series. Chip and input get the same value.
  const showGap = !useSelector(getAppliesToSeriesSelector(form));

  // Runs when the field appears and again when the form or the flag changes.
  useEffect(() => {
    if (shouldCheckAvailability) {
      dispatch(eventFormActions.checkOrganizerAvailability({ form })());
    }
  }, [dispatch, form, shouldCheckAvailability]);

  return (
    organizer && (
      <EventFormField
        className="qa-OrganizerField"
        label={Localizer.get("event", "fieldTitle_organizer")}
        readOnly={readOnly}
        renderValue={() => <MemberZqbble {...organizer} isOrganizer showGap={showGap} />}
      >
        <OrganizerInput form={form} organizer={organizer} showGap={showGap} />
      </EventFormField>
    )
  );
}
