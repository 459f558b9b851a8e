import { partition, uniqBy } from "es-toolkit";
import isEqual from "react-fast-compare";
import type { EventMember } from "../../../core/events/EventData.ts";
import type { Contact } from "../../../core/suggest/Contact.ts";
import { containsEmail } from "../../../event/helpers/containsEmail.ts";

type Members = readonly EventMember[];

/**
 * The list that is being edited, after that of the form has changed under it: news of its people, and
 * the rest of a long list, come in; whom the user has added or removed stays so.
 */
export function refreshMembers(edited: Members, before: Members, now: Members): Members {
  const known = edited.map((member) => now.find(({ email }) => email === member.email) ?? member);
  const late = now.filter(({ email }) => !containsEmail(email, [...before, ...edited]));
  return late.length > 0 ? [...known, ...late] : known;
}

const getEmails = (members: Members) => members.map(({ email }) => email).sort();

export const hasOtherPeople = (one: Members, other: Members): boolean =>
  !isEqual(getEmails(one), getEmails(other));

/** What is found out about somebody wins over what was typed. He may turn out to be there already. */
export const completeMember = (members: Members, email: string, found: EventMember): Members =>
  uniqBy(
    members.map((member) => (member.email === email ? { ...member, ...found } : member)),
    (member) => member.email,
  );

/** Who can be added comes first. Those who take part otherwise are not offered beside an organizer. */
export function offerPeople(
  people: readonly Contact[],
  {
    members,
    others,
    organizer,
  }: { members: Members; others: Members; organizer: EventMember | null },
): Contact[] {
  const elsewhere = organizer ? [organizer, ...others] : [];
  const offered = people.filter(({ email }) => !containsEmail(email, elsewhere));
  const [included, free] = partition(offered, ({ email }) =>
    containsEmail(email, [...members, ...others]),
  );
  return [...free, ...included];
}
