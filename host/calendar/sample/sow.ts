import { Decision } from "../../../calendar/core/events/Decision.ts";
import type { KeptEvent } from "./KeptEvent.ts";
import { OWN } from "./layers.ts";
import { rooms } from "./offices.ts";
import { findPerson, nora } from "./people.ts";
import { DAY, fromText, MINUTE } from "./time.ts";

/** An event as the sample's tables have it; what they leave out is as usual. */
export interface Seed
  extends Partial<Omit<KeptEvent, "attendees" | "optionalAttendees" | "rooms">> {
  name: string;
  /** Counted from this week's Monday. */
  day: number;
  /** "09:30"; without it the event takes whole days. */
  at?: string;
  minutes?: number;
  days?: number;
  /** Logins or addresses of those who are invited beside the organizer. */
  people?: string[];
  optionalPeople?: string[];
  /** Their names. */
  rooms?: string[];
  /** What the calendar's owner has answered. */
  answer?: Decision;
}

const toAddress = (person: string) => findPerson(person)?.email ?? person;

const { YES, NO, MAYBE, UNDECIDED } = Decision;
/** Most come, some have not looked yet. */
const USUAL_ANSWERS = [YES, YES, UNDECIDED, YES, MAYBE, YES, YES, NO, YES, UNDECIDED, YES];

function toAnswers(people: string[] = [], ownAnswer: Decision) {
  return Object.fromEntries(
    people.map((person, index) => {
      const email = toAddress(person);
      const usual = USUAL_ANSWERS[index % USUAL_ANSWERS.length] ?? YES;
      return [email, email === nora.email ? ownAnswer : usual];
    }),
  );
}

/** Rows of a table become events whose times hang on the week that begins at `monday`. */
export const sow = (seeds: Seed[], monday: number, firstId: number): KeptEvent[] =>
  seeds.map((seed, index) => {
    const { day, at, minutes = 60, days = 1, people, optionalPeople, answer = YES, ...rest } = seed;
    const id = firstId + index;
    const midnight = monday + day * DAY;
    const start = at ? midnight + fromText(`1970-01-01T${at}`) : midnight;
    const { organizer = nora.email } = rest;
    return {
      id,
      externalId: `event-${id}@calendar.example`,
      sequence: 0,
      description: "",
      location: "",
      conferenceUrl: "",
      start,
      end: at ? start + minutes * MINUTE : start + days * DAY,
      isAllDay: !at,
      repetition: null,
      missing: [],
      instanceStart: null,
      layerIds: [OWN],
      availability: "busy",
      notifications: [{ channel: "email", offset: "-15m" }],
      othersCanView: true,
      participantsCanInvite: true,
      participantsCanEdit: false,
      repetitionNeedsConfirmation: false,
      data: null,
      ...rest,
      organizer: organizer && toAddress(organizer),
      rooms: rooms.filter(({ name }) => rest.rooms?.includes(name)).map(({ email }) => email),
      attendees: toAnswers(people, answer),
      optionalAttendees: toAnswers(optionalPeople, answer),
    };
  });
