import { Decision } from "../../../calendar/core/events/Decision.ts";
import { type KeptEvent, makeEvent } from "./KeptEvent.ts";
import { rooms } from "./offices.ts";
import { findPerson, nora } from "./people.ts";
import { DAY, fromText, MINUTE, toDate } from "./time.ts";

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

function toAnswers(people: string[] = [], ownAnswer: Decision = YES) {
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
    const { day, at, minutes = 60, days = 1, people, optionalPeople, answer, ...rest } = seed;
    const midnight = monday + day * DAY;
    const start = at ? fromText(`${toDate(midnight)}T${at}`) : midnight;
    const organizer = rest.organizer === undefined ? nora.email : rest.organizer;
    const places = rest.rooms ?? [];
    return makeEvent({
      ...rest,
      id: firstId + index,
      start,
      end: at ? start + minutes * MINUTE : start + days * DAY,
      isAllDay: !at,
      organizer: organizer && toAddress(organizer),
      rooms: rooms.filter(({ name }) => places.includes(name)).map(({ email }) => email),
      attendees: toAnswers(people, answer),
      optionalAttendees: toAnswers(optionalPeople, answer),
    });
  });
