/*
 * Switches an event between open to all and open to its participants, keeping the answer in the
 * form's othersCanView.
 */
import { Localizer } from "../../core/texts/Localizer.ts";
import { AccessSwitcher } from "../controls/AccessSwitcher.tsx";
import { EventFormField } from "../rows/EventFormField.tsx";
import type { FieldProps } from "./fieldProps.ts";
import { useFieldValue } from "./useFieldValue.ts";

export function VisibilityField({ readOnly, sendMetric, ...field }: FieldProps) {
  const [isPublic, write] = useFieldValue(field, "othersCanView");
  // The switcher has two callbacks: the one inside input writes the form, the outer one merely
  // reports a metric and may do nothing when sendMetric is absent.
  return (
    <EventFormField
      label={Localizer.get("event", "fieldTitle_visibility")}
      readOnly={readOnly}
      renderValue={() => Localizer.get("event", isPublic ? "publicMeeting" : "privateMeeting")}
    >
      <AccessSwitcher
        input={{ name: "othersCanView", value: isPublic, onChange: write }}
        unrestrictedText={Localizer.get("event", "visibleToAll")}
        restrictedText={Localizer.get("event", "visibleToParticipants")}
        onChange={(isOpen) => sendMetric?.(isOpen ? "Открытое событие" : "Закрытое событие")}
      />
    </EventFormField>
  );
}
