/*
 * Holds the fixed people, card, room and offices that fill the showcase and its store.
 */
import { HOUR } from "../../core/dates/dates.ts";
import { Availability } from "../../core/events/Availability.ts";
import { Decision } from "../../core/events/Decision.ts";
import type { EventMember } from "../../core/events/EventData.ts";
import type { PersolithCard } from "../../core/people/PersolithCard.ts";
import type { RoomDetails } from "../../core/people/UserOrRoom.ts";

/**
 * Each person has other fields filled in, down to the last, who has an address and nothing else.
 * One name is very long, one is in Cyrillic.
 */
export const samplePeople: EventMember[] = [
  { email: "ivan@example.com", name: "Ivan Petrov", decision: Decision.YES },
  {
    email: "maria@example.com",
    name: "Мария Ёлкина",
    decision: Decision.MAYBE,
    availability: Availability.MAYBE,
  },
  {
    email: "li@example.com",
    name: "Li Wei",
    decision: Decision.NO,
    availability: Availability.BUSY,
    gap: { color: "#7540d6" },
  },
  {
    email: "konstantin@example.com",
    name: "Konstantin Alexandrovich Velikorussky-Preobrazhensky of the Northern Office",
    decision: Decision.UNDECIDED,
  },
  { email: "no.name.was.ever.given@a-rather-long-domain.example.com" },
];

/**
 * The apostrophe in the last name is a character reference, so the name reads D'Angelo only after
 * it is resolved. The sample store gives this one card for whatever login is asked.
 */
export const sampleCard: PersolithCard = {
  first_name: "Maria",
  last_name: "D&#39;Angelo",
  position: "designer of things",
  persolith_url: "https://people.example.com/maria",
  avatar: "https://people.example.com/maria.jpg",
  dep: { name: "Office of Everyday Planning" },
  gender: "F",
  work_email: "maria@example.com",
  phones: { work: 2314, mobile: "+1 555 010 1234" },
  office: "Riverside, 4th floor, desk 417",
  last_office: { ago: "ten minutes ago", office: "Riverside" },
};

/**
 * Office 2 is Riverside in the list of offices, so id and name must change together. Seats and
 * capacity differ, 8 and 12, which shows which of them a screen uses.
 */
export const sampleRoom: RoomDetails = {
  email: "harbour@example.com",
  name: "Harbour",
  officeId: 2,
  cityName: "Lisbon",
  officeName: "Riverside",
  groupName: "west wing",
  floor: 4,
  seats: 8,
  capacity: 12,
  phone: 4417,
  video: 88417,
  markerBoard: true,
  guestWifi: true,
  description: "The blinds stick. Knock twice on the left one.",
  availability: Availability.BUSY,
};

/**
 * The offset is counted in the unit of HOUR: the second office is four hours away from the first.
 */
export const sampleOffices = [
  { id: 1, name: "Hilltop", cityName: "Lisbon", tzOffset: 0 },
  { id: 2, name: "Riverside", cityName: "Novosibirsk", tzOffset: 4 * HOUR },
];
