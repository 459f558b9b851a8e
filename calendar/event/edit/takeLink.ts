import { pick } from "es-toolkit";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";

type Linked = Pick<EventRecord, "conferenceUrl" | "data" | "description">;

/** The event may have got its video meeting meanwhile: the form must not ask for a second one. */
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
  // What was typed may be a part of the old text: while that still stands there, nothing is saved.
  const isOld =
    description.includes(before.description) && !values.description.includes(before.description);
  // The server writes the link there, beside what was typed: another text would take its place.
  const isSaved = !isOld && description.includes(values.description);
  return isSaved
    ? {
        ...values,
        ...pick(fresh, ["addParlocamLink", "addZoomLink", "parlocamAllowExternal", "description"]),
      }
    : values;
}
