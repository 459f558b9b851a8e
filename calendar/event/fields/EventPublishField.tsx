import { useSelector } from "react-redux";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import type { EventPublishFieldProps } from "./fieldProps.ts";

/** What puts a link to the event into the wiki. */
export function EventPublishField({
  selector,
  masterId,
  recurrenceAsOccurrence,
}: EventPublishFieldProps) {
  const isPublic = useSelector((state: CalendarState) => selector(state, "othersCanView"));
  const ownId = useSelector((state: CalendarState) => selector(state, "id"));
  if (!isPublic || !AppConfig.domainConfig.enableEventPublishField) {
    return null;
  }
  const { origin } = window.location;
  const id = recurrenceAsOccurrence ? masterId : ownId;
  return (
    <EventFormField label={Localizer.get("event", "fieldTitle_publish")}>
      {`((${origin}/event/${id} ${origin}/img/add-event.svg))`}
    </EventFormField>
  );
}
