/*
 * Offers a ready piece of wiki markup to copy, made of the event's address and an icon, for events
 * that others can view and where the domain's configuration allows it.
 */
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { CopyInput } from "../controls/CopyInput.tsx";
import { EventFormField } from "../rows/EventFormField.tsx";
import type { EventPublishFieldProps } from "./fieldProps.ts";
import { useFieldValue } from "./useFieldValue.ts";

/** What puts a link to the event into the wiki. */
export function EventPublishField({
  masterId,
  recurrenceAsOccurrence,
  ...field
}: EventPublishFieldProps) {
  const [isPublic] = useFieldValue(field, "othersCanView");
  const [ownId] = useFieldValue(field, "id");
  if (!isPublic || !AppConfig.domainConfig.enableEventPublishField) {
    return null;
  }
  const { origin } = window.location;
  // With masterId 7 and an own id of 9, the link leads to /event/7 while recurrenceAsOccurrence is
  // set, and to /event/9 otherwise.
  const id = recurrenceAsOccurrence ? masterId : ownId;
  return (
    <EventFormField label={Localizer.get("event", "fieldTitle_publish")}>
      <CopyInput text={`((${origin}/event/${id} ${origin}/img/add-event.svg))`} />
    </EventFormField>
  );
}
