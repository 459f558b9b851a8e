/*
 * Answers questions about people: who they are, where they work, when they are away, and whom or
 * what a typed text means. It reads the sample lists of people, rooms, offices, presences and
 * places, and takes from the calendar only the current time, the attendees of events and
 * availability. Nothing is changed here. Lookups that must have a colleague go through
 * findColleague, which refuses, whereas searches and lists drop what they can't find or leave it
 * out of the answer.
 */
import type { PersolithCard } from "../../../calendar/core/people/PersolithCard.ts";
import type { AccountModels } from "../../../calendar/server/models/accountModels.ts";
import type { PlanningModels } from "../../../calendar/server/models/planningModels.ts";
import { calendar as settings } from "../../../settings.ts";
import { getGaps, presences } from "../sample/absences.ts";
import { findRoom, offices } from "../sample/offices.ts";
import { findPerson, nora, type Person, people } from "../sample/people.ts";
import { places } from "../sample/places.ts";
import type { SampleCalendar } from "../sample/SampleCalendar.ts";
import { DAY, fromText, toText } from "../sample/time.ts";
import { findEvent } from "./events.ts";
import type { Handlers } from "./Handlers.ts";
import { Refusal } from "./Refusal.ts";
import { getAvailability, readWanted } from "./rooms.ts";
import { writeMember, writeMembers } from "./writeEvent.ts";

/**
 * The cut comes before availability is looked up, so one request checks eight people at most.
 */
const MOST_CONTACTS = 8;

/**
 * Finds the text anywhere in a name, whatever the case and the spaces around it: " VOG" finds
 * "vogel". Names that are undefined are passed over, and a text of nothing but spaces matches any
 * name that is given.
 */
const isMeant = (text: string, ...names: (string | undefined)[]) =>
  names.some((name) => name?.toLowerCase().includes(text.trim().toLowerCase()));

/**
 * A person who is known only by an address, without a login, is refused just like an unknown one.
 * Callers therefore get a login that is surely set, as the return type says.
 */
function findColleague(login: string): Person & { login: string } {
  const person = findPerson(login);
  if (!person?.login) {
    throw new Refusal({ name: "user-not-found", status: 404 });
  }
  return { ...person, login: person.login };
}

function writeCard(calendar: SampleCalendar, login: string): PersolithCard {
  const { name, email, position = "", officeId } = findColleague(login);
  // The first word is the first name and all others make up the last name, so "Ana Maria Silva"
  // becomes "Ana" and "Maria Silva". A name of one word has an empty last name.
  const [firstName = "", ...rest] = name.split(" ");
  const office = offices.find(({ id }) => id === officeId);
  // Absences are looked up from now until 14 days ahead, so the card changes as the calendar's
  // clock moves on.
  const gaps = getGaps(
    login,
    { start: calendar.clock.now, end: calendar.clock.now + 14 * DAY },
    calendar.clock.now,
  );
  // The phone number follows from the place in the list of people, the third one having 4102, so
  // reordering that list changes the numbers. Someone without a presence entry counts as working
  // in the office, and the office and department are left out altogether if no office has the
  // person's officeId.
  return {
    first_name: firstName,
    last_name: rest.join(" "),
    position,
    persolith_url: `https://people.example.com/${login}`,
    work_email: email,
    avatar: `/avatars/${login}`,
    phones: { work: 4100 + people.findIndex((each) => each.login === login) },
    workMode: presences[login]?.workMode ?? "office",
    gaps: gaps.map(({ start, end, type = "" }) => ({
      startTs: toText(start),
      endTs: toText(end),
      type,
    })),
    ...(office ? { office: office.name, dep: { name: `${office.cityName} team` } } : {}),
  };
}

export const peopleHandlers: Handlers<
  | Extract<
      keyof PlanningModels,
      | "find-users-and-resources"
      | "get-attendees"
      | "get-optional-attendees"
      | "get-zoom-plan-type"
      | "get-users-gaps"
      | "get-users-rooms-necessity"
      | "persolith-telegram-accounts"
      | "suggest-contacts"
      | "find-favorite-contacts"
      | "polmirth-suggest-report"
      | "get-locations"
      | "do-create-conference-call"
    >
  | Extract<
      keyof AccountModels,
      "get-user-or-resource-info" | "get-persolith-card" | "persolith-person-card"
    >
> = {
  "find-users-and-resources": ({ loginOrEmails }) => {
    // Takes one text or a list, and any text may itself hold several names: "a, b" and ["a", "b"]
    // come to the same.
    const wanted = [loginOrEmails]
      .flat()
      .flatMap((text) => text.split(",").map((one) => one.trim()));
    // The same names are sorted into two lists: rooms go to resources and never to users. What is
    // neither a room nor an address is missing from both, without a refusal.
    return {
      users: wanted.flatMap((text) => {
        // A known login is turned into its address, and other text stays as it was typed. An
        // unknown login therefore has no "@" and is dropped below.
        const email = findPerson(text)?.email ?? text;
        // Strangers have addresses, too.
        return email.includes("@") && !findRoom(email) ? writeMember(email) : [];
      }),
      resources: wanted.flatMap((text) => findRoom(text) ?? []),
    };
  },

  "get-attendees": ({ eventId }, { calendar }) => ({
    attendees: writeMembers(findEvent(calendar, eventId).attendees),
  }),
  "get-optional-attendees": ({ eventId }, { calendar }) => ({
    attendees: writeMembers(findEvent(calendar, eventId).optionalAttendees),
  }),

  "get-zoom-plan-type": ({ login }) =>
    settings.unlicensedZoomPlan + (login === "noah.weber" ? 0 : 1),

  "get-users-gaps": ({ users, from, to }, { calendar }) => ({
    userGaps: Object.fromEntries(
      users.map((login) => {
        // The end is taken as it stands, without the extra day that readSpan adds.
        const gaps = getGaps(
          login,
          { start: fromText(from), end: fromText(to) },
          calendar.clock.now,
        );
        // Keyed by login, and here even people without absences get an entry, with an empty list.
        // Times are clock numbers here, while the card made by writeCard has them as text.
        return [
          login,
          {
            workMode: presences[login]?.workMode ?? "office",
            gaps: gaps.map(({ start, end, ...gap }) => ({
              ...gap,
              startTs: calendar.clock.toClock(start),
              endTs: calendar.clock.toClock(end),
            })),
          },
        ];
      }),
    ),
  }),

  /** The server has nothing to say of those who are in the office. */
  "get-users-rooms-necessity": ({ users }) => ({
    users: Object.fromEntries(
      users.flatMap((login) => {
        // No fallback to "office" here, unlike in the other answers, because a missing entry means
        // that the login is left out. Of those with an entry, everyone but the remote ones needs a
        // room.
        const mode = presences[login]?.workMode;
        return mode ? [[login, { isRoomNeeded: mode !== "remote" }]] : [];
      }),
    ),
  }),

  "persolith-telegram-accounts": ({ login }) => {
    // With a text as the pattern only the first dot is replaced, so "a.b.c" would become "a_b.c".
    const account = login.replace(".", "_");
    const accounts = [
      { private: true, value_lower: `${account}_home` },
      { private: false, value_lower: account },
    ];
    // One login has no accounts at all, so that this case can be seen as well; it is an empty
    // result, not an entry with an empty list.
    return { result: login === "theo.lang" ? [] : [{ telegram_accounts: accounts }] };
  },

  "suggest-contacts": ({ q, availability }, { calendar }) => ({
    contacts: people
      .filter(({ name, email, login }) => isMeant(q, name, email, login))
      .slice(0, MOST_CONTACTS)
      .map(({ email }, index) => ({
        ...writeMember(email),
        contact_id: index + 1,
        ...(availability
          ? getAvailability(calendar, email, readWanted(calendar, availability))
          : {}),
      })),
  }),

  "find-favorite-contacts": () => ({
    contacts: ["amira.nasser", "jana.vogel", "maya@okafor.example", "carl.winter", "beatriz.moura"]
      .flatMap((person) => findPerson(person) ?? [])
      .map(({ email }) => writeMember(email)),
  }),

  "polmirth-suggest-report": () => ({}),

  "get-locations": ({ part }) =>
    places.filter(({ value, description }) => isMeant(part, value, description)),

  "do-create-conference-call": () => ({}),

  "get-user-or-resource-info": ({ email, login = "" }) => {
    // Rooms are tried first, because findColleague throws for anything that isn't a person with a
    // login. A bare login is tried as a room by adding the rooms' domain.
    const room = findRoom(email ?? `${login}@rooms.example.com`);
    if (room) {
      return { type: "resource", ...room };
    }
    // The login goes before the email, and without either the answer is about nora herself.
    const person = findColleague(login || (email ?? nora.email));
    return { type: "user", email: person.email, login: person.login, name: person.name };
  },

  "get-persolith-card": ({ login }, { calendar }) => writeCard(calendar, login),
  "persolith-person-card": ({ login }, { calendar }) => writeCard(calendar, login),
};
