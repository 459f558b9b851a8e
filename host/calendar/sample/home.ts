/*
 * Describes the owner's life outside work: family days, appointments, runs, and concerts from a
 * feed. `makeEvents` sows these after the work events, counted from the same Monday, and then
 * marks as missing what the series would have in days 21 to 27. Series therefore pause for that
 * week, while single events aren't touched. Entries that belong together share their layer and
 * their lack of reminders through an object that is spread into them.
 */
import { CONCERTS, FAMILY, OWN, RUNNING } from "./layers.ts";
import type { Seed } from "./sow.ts";

/**
 * The empty list matters: without it `makeEvent` would add an email reminder. Entries spread this
 * last, so a layer written in the entry itself would lose to it.
 */
const family = { layerIds: [FAMILY], notifications: [] };
/**
 * `name` and `day` are left out of the type because each concert gives its own. There is no
 * organizer, as with other events of feeds, and "available" says that a concert doesn't make her
 * busy. At 150 minutes even the one that starts at 21:00 ends at 23:30, before midnight.
 */
const concert: Omit<Seed, "name" | "day"> = {
  layerIds: [CONCERTS],
  organizer: null,
  location: "The Boathouse",
  availability: "available",
  minutes: 150,
  notifications: [],
};

/** Family, friends, and what is good for her. */
export const home: Seed[] = [
  {
    name: "Ida and Emil to school",
    day: -84,
    at: "07:45",
    minutes: 30,
    repetition: { type: "weekly", each: 1, weeklyDays: "mon,wed" },
    ...family,
  },
  {
    name: "Emil: swimming",
    day: -82,
    at: "16:45",
    minutes: 60,
    repetition: { type: "weekly", each: 1, weeklyDays: "thu" },
    location: "Pool on Garden Street",
    ...family,
  },
  { name: "Ida's birthday", day: 5, repetition: { type: "yearly", each: 1 }, ...family },
  { name: "Grandma's here", day: 4, days: 4, ...family },
  {
    name: "Dentist",
    day: 1,
    at: "08:15",
    minutes: 40,
    location: "Dr. Amsel, Linden Square 3",
    othersCanView: false,
  },
  {
    name: "Cinema with Maya",
    day: 1,
    at: "19:30",
    minutes: 150,
    people: ["maya@okafor.example"],
    location: "Little Moon",
  },
  { name: "Pizza in the yard", day: 2, at: "18:30", minutes: 120, ...family },
  { name: "Allotment: water the beans", day: 6, at: "10:00", minutes: 90, ...family },
  {
    name: "Samir cooks",
    day: 6,
    at: "19:00",
    minutes: 180,
    organizer: "samir@haddad.example",
    people: ["nora.lind", "jonas@lind.example"],
    layerIds: [OWN],
  },
  { name: "Rent", day: -39, repetition: { type: "monthly-number", each: 1 }, ...family },
  { name: "The lake", day: 39, days: 8, location: "Hut 12", ...family },
  {
    name: "Short run",
    day: -83,
    at: "06:30",
    minutes: 40,
    repetition: { type: "weekly", each: 1, weeklyDays: "tue,fri" },
    layerIds: [RUNNING],
  },
  {
    name: "Long run",
    day: -78,
    at: "08:30",
    minutes: 100,
    repetition: { type: "weekly", each: 1, weeklyDays: "sun" },
    layerIds: [RUNNING],
  },
  { name: "Wooden Brass", day: 2, at: "20:00", ...concert },
  { name: "Songs for rowing", day: 5, at: "20:30", ...concert },
  { name: "Late piano", day: 9, at: "21:00", ...concert },
  { name: "The Harbour Choir", day: 13, at: "18:00", ...concert },
];
