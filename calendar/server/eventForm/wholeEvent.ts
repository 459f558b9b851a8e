/*
 * Answers a request for one event with its complete guest lists. The event is read first; then
 * each of its two lists is measured against the total that came with it, and a short one is
 * replaced by a second request. These steps run one after the other, and the asker is answered
 * once, when all of them are done.
 */
import { eventActions } from "../../core/events/actions.ts";
import type { EventMember } from "../../core/events/EventData.ts";
import type { EventsApi } from "../events/EventsApi.ts";
import { call, type Saga } from "../saga/effects.ts";
import { every } from "../saga/sagaGroup.ts";
import type { EventFormApi } from "./EventFormApi.ts";

type People = Readonly<Record<string, EventMember>>;

/** The rest of a big list is asked for only when the server has cut it short. */
function* loadAll(
  people: People = {},
  total: number | null | undefined,
  load: () => Promise<{ attendees: EventMember[] }>,
): Saga<People> {
  // A missing total counts as 0, so the people at hand will do. With 50 held of 120 the list is
  // loaded, with 50 of 50 it isn't.
  if (Object.keys(people).length >= (total ?? 0)) {
    return people;
  }
  const { attendees } = yield* call(load);
  return Object.fromEntries(attendees.map((person) => [person.email, person]));
}

export const wholeEvent = (api: EventFormApi, eventsApi: EventsApi) => ({
  getWholeEvent: every(eventActions.getWholeEvent, function* ({ payload, resolve }) {
    const event = yield* call(() => eventsApi.getEvent(payload));
    const id = Number(event.id);
    resolve({
      ...event,
      attendees: yield* loadAll(event.attendees, event.totalAttendees, () => api.getAttendees(id)),
      optionalAttendees: yield* loadAll(event.optionalAttendees, event.totalOptionalAttendees, () =>
        api.getOptionalAttendees(id),
      ),
    });
  }),
});
