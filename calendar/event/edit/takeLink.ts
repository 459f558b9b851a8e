import { pick } from "es-toolkit";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";

type Linked = Pick<EventRecord, "conferenceUrl" | "data">;

/** Of a form that asks for a video meeting: a meeting that has got its link by now needs no other one. */
export function takeLink(
  values: EventFormValues,
  fresh: EventFormValues,
  before: Linked,
  now: Linked,
): EventFormValues {
  const isAsked = values.addParlocamLink || values.addZoomLink;
  const isNewAddress = now.conferenceUrl && now.conferenceUrl !== before.conferenceUrl;
  if (!isAsked || !(now.data?.hasParlocamLink || isNewAddress)) {
    return values;
  }
  const { description } = fresh;
  return {
    ...values,
    ...pick(fresh, ["addParlocamLink", "addZoomLink", "parlocamAllowExternal"]),
    // The server writes the link there, beside what was typed.
    description: description.includes(values.description) ? description : values.description,
  };
}
