import { useSelector } from "react-redux";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import type { FieldProps } from "./fieldProps.ts";

export function VisibilityField({ selector, readOnly }: FieldProps) {
  const isPublic = useSelector((state: CalendarState) => selector(state, "othersCanView"));
  return (
    <EventFormField
      label={Localizer.get("event", "fieldTitle_visibility")}
      readOnly={readOnly}
      renderValue={() => Localizer.get("event", isPublic ? "publicMeeting" : "privateMeeting")}
    />
  );
}
