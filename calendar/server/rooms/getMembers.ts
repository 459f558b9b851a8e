import { uniqBy } from "es-toolkit";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import type { EventMember } from "../../core/events/EventData.ts";
import type { getUserInfo } from "../../core/settings/selectors.ts";

type User = ReturnType<typeof getUserInfo>;

const toMember = ({ email, name, login, officeId }: User): EventMember | null =>
  email ? { email, name: name ?? email, login: login ?? undefined, officeId } : null;

/** Whose days matter to an event, its organizer first. Until somebody else is named, that is the user. */
export function getMembers(event: EventFormValues, user: User): EventMember[] {
  const { organizer, attendees, optionalAttendees, considerOptionalAttendees } = event;
  const people = [
    organizer ?? toMember(user),
    ...attendees,
    ...(considerOptionalAttendees ? optionalAttendees : []),
  ];
  return uniqBy(
    people.filter((person) => person !== null),
    ({ email }) => email,
  );
}
