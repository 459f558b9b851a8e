import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";

/** Others may have added a video meeting meanwhile: a typed text must not remove its link. */
export function keepLink(
  initial: EventFormValues,
  values: EventFormValues,
  { conferenceUrl: link, description }: Pick<EventRecord, "conferenceUrl" | "description">,
): EventFormValues {
  const isAsked = values.addParlocamLink || values.addZoomLink;
  const isKnown = [initial, values].some((each) => each.description.includes(link));
  return !link || isAsked || isKnown || !description.includes(link)
    ? values
    : { ...values, description: [values.description, link].filter(Boolean).join("\n\n") };
}
