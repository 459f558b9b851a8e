import { useSelector } from "react-redux";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import { WithShowingDependingOnOrganizer } from "../rows/WithShowingDependingOnOrganizer.tsx";
import type { AvailabilityFieldProps } from "./fieldProps.ts";

function BusyField({ selector }: AvailabilityFieldProps) {
  const availability = useSelector((state: CalendarState) => selector(state, "availability"));
  return (
    <EventFormField
      className="qa-AvailabilityField"
      label={Localizer.get("event", "fieldTitle_availability")}
    >
      {Localizer.find("event", `availability_${availability}`)}
    </EventFormField>
  );
}

export const AvailabilityField = WithShowingDependingOnOrganizer(BusyField);
