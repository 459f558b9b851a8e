import { isEqual, pick, pickBy } from "es-toolkit";
import type { EventPayload } from "../../core/eventForm/EventFormValues.ts";
import type { EventData } from "../../core/events/EventData.ts";
import { type EventChange, MOVED_FIELDS } from "./EventsApi.ts";
import type { EventTries } from "./findMade.ts";

const VIDEO_FIELDS = ["addParlocamLink", "addZoomLink", "parlocamAllowExternal"] as const;
const TEXT_FIELDS = ["description", ...VIDEO_FIELDS] as const;

/**
 * What is still to be saved of a form when one of its tries has made the event: others may have
 * written into the rest of it since.
 */
export function getTypedSince(
  { sent }: EventTries,
  values: EventPayload,
  made: EventData,
): EventChange {
  const isTyped = (value: unknown, field: string) =>
    sent.some((tried) => !isEqual(Reflect.get(tried, field), value));
  // The server has written the meeting's link into the text: whoever changes one needs both.
  const isLinked = sent.some(
    (tried) => tried !== values && (tried.addParlocamLink || tried.addZoomLink),
  );
  return {
    // An event that is told without its rule repeats no more.
    ...pick(values, [...MOVED_FIELDS, "repetition"]),
    ...pickBy(values, isTyped),
    ...(TEXT_FIELDS.some((field) => isTyped(values[field], field)) &&
      pick(values, isLinked ? TEXT_FIELDS : VIDEO_FIELDS)),
    ...pick(made, ["id", "externalId", "sequence"]),
    // Where the user has named none, the server has picked one.
    layerId: values.layerId ?? made.layerId ?? null,
    eventData: { ...made.data, ...values.eventData },
  };
}
