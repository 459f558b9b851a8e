/*
 * Lets the user say how the event counts towards their time, with the event's calendar having the
 * last word. The form's layerId leads to the calendar in the store, and one that doesn't affect
 * availability turns the row into plain text.
 */
import { useSelector } from "react-redux";
import { Availability } from "../../core/events/Availability.ts";
import { getLayer } from "../../core/layers/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornSelect } from "../../kit/wrappers/index.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import { WithShowingDependingOnOrganizer } from "../rows/WithShowingDependingOnOrganizer.tsx";
import type { AvailabilityFieldProps } from "./fieldProps.ts";
import { useFieldValue } from "./useFieldValue.ts";

/**
 * The order here is the order in the menu. The list also narrows what the select hands back: a
 * value that isn't in it is written as null.
 */
const CHOICES = [Availability.BUSY, Availability.MAYBE, Availability.AVAILABLE] as const;

function BusyField({ readOnly, disabled, ...field }: AvailabilityFieldProps) {
  const [availability, write] = useFieldValue(field, "availability");
  // While the calendar isn't found, the comparison with false fails and the field stays editable.
  const layer = useSelector((state: CalendarState) =>
    getLayer(state, field.selector(state, "layerId")),
  );
  // Such a calendar takes nobody's time.
  const isAlwaysFree = layer?.affectAvailability === false;
  // For a calendar that takes no time the text reads as available whatever the form holds; the
  // stored value isn't overwritten.
  return (
    <EventFormField
      className="qa-AvailabilityField"
      label={Localizer.get("event", "fieldTitle_availability")}
      readOnly={readOnly || isAlwaysFree}
      renderValue={() =>
        Localizer.find(
          "event",
          `availability_${isAlwaysFree ? Availability.AVAILABLE : availability}`,
        )
      }
    >
      <VornSelect
        width="max"
        disabled={disabled}
        val={availability}
        onChange={(value) => write(CHOICES.find((choice) => choice === value) ?? null)}
      >
        {CHOICES.map((choice) => (
          <VornSelect.Item key={choice} cls="qa-AvailabilityField-Item" val={choice}>
            {Localizer.get("event", `availability_${choice}`)}
          </VornSelect.Item>
        ))}
      </VornSelect>
    </EventFormField>
  );
}

export const AvailabilityField = WithShowingDependingOnOrganizer(BusyField);
