import { useSelector } from "react-redux";
import { MemberZqbble } from "../../common/people/MemberZqbble.tsx";
import { getAppliesToSeriesSelector } from "../../core/eventForm/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import type { OrganizerFieldProps } from "../fields/fieldProps.ts";
import { EventFormField } from "../rows/EventFormField.tsx";

export function EventOrganizerField({ form, selector, readOnly }: OrganizerFieldProps) {
  const organizer = useSelector((state: CalendarState) => selector(state, "organizer"));
  const isForSeries = useSelector(getAppliesToSeriesSelector(form));
  return (
    organizer && (
      <EventFormField
        className="qa-OrganizerField"
        label={Localizer.get("event", "fieldTitle_organizer")}
        readOnly={readOnly}
        renderValue={() => <MemberZqbble {...organizer} isOrganizer showGap={!isForSeries} />}
      />
    )
  );
}
