import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { getResourceEmails } from "../../core/eventForm/rooms.ts";
import type { EventMember } from "../../core/events/EventData.ts";
import { toSearch } from "../../core/router/queryParams.ts";

const getEmails = (people: readonly EventMember[] | undefined) => people?.map(({ email }) => email);

const toFlag = (value: boolean | undefined) => (value === undefined ? value : Number(value));

/** The address of a new event that begins as a copy of this one. */
export const getCloneUrl = (values: Partial<EventFormValues>): string =>
  `/event${toSearch({
    startTs: values.start,
    endTs: values.end,
    isAllDay: toFlag(values.isAllDay),
    attendees: getEmails(values.attendees),
    optionalAttendees: getEmails(values.optionalAttendees),
    resources: getResourceEmails(values),
    organizer: values.organizer?.email,
    name: values.name,
    description: values.description,
    othersCanView: toFlag(values.othersCanView),
  })}`;
