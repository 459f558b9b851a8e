import { uniqBy } from "es-toolkit";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { getMembers } from "../../server/rooms/getMembers.ts";
import type { TimelineResource } from "../timeline/types.ts";

/** Who and what has to be free for the event, as far as the timeline shows it. */
export function getTimelineRows(
  values: EventFormValues,
  user: Parameters<typeof getMembers>[1],
): TimelineResource[] {
  const people = getMembers(values, user).map(
    ({ name, email, login }): TimelineResource => ({ name, email, login }),
  );
  const rooms = values.resources.flatMap(({ resource }): TimelineResource[] =>
    resource ? [{ name: resource.name, email: resource.email, isRoomResource: true }] : [],
  );
  return uniqBy([...people, ...rooms], ({ email }) => email);
}
