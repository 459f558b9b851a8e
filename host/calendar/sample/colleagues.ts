/*
 * Describes events that others hold, so that people and rooms already have times taken when
 * something is planned. `makeEvents` hands the list to `sow` with the Monday of the present week,
 * after it has emptied one week of the owner's own series; the series here aren't emptied and
 * still take their rooms then. Small shared parts are spread into the entries to say how they
 * repeat and on which layers they show.
 */
import { WORK_DAYS } from "../../../calendar/core/repetition/repetitionTypes.ts";
import { COLLEAGUE } from "./layers.ts";
import type { Seed } from "./sow.ts";

/**
 * Takes short lower-case weekdays with commas between them, as in "mon,thu". It gives an object
 * with `repetition` in it, not the bare rule, so that an entry can spread it beside its other
 * fields.
 */
const weekly = (weeklyDays: string): Pick<Seed, "repetition"> => ({
  repetition: { type: "weekly", each: 1, weeklyDays },
});
/**
 * Her events are on a layer that the owner may only view. Spread last, this would replace an
 * organizer or layers written in the entry itself.
 */
const amira = { organizer: "amira.nasser", layerIds: [COLLEAGUE] };
/**
 * Empty on purpose, as `makeEvent` puts an event without `layerIds` on the owner's own layer. Such
 * events are on no layer, but `getEngagements` still finds them, since it goes by address and
 * doesn't look at layers.
 */
const elsewhere = { layerIds: [] };

/** What keeps others, and rooms, busy. */
export const colleagues: Seed[] = [
  { name: "Read proposals", day: -70, at: "08:30", minutes: 60, ...weekly("mon,thu"), ...amira },
  {
    name: "City council, culture group",
    day: 1,
    at: "10:00",
    minutes: 120,
    location: "Town hall, room 214",
    ...amira,
  },
  {
    name: "Pick the opening act",
    day: 2,
    at: "13:00",
    people: ["clara.neumann", "theo.lang"],
    rooms: ["Robin"],
    ...amira,
  },
  { name: "Away: sister's wedding", day: 4, days: 2, othersCanView: false, ...amira },
  {
    name: "Design critique",
    day: -70,
    at: "10:00",
    organizer: "hanna.keller",
    people: ["mina.sato", "joana.pires", "bea.lorenz"],
    rooms: ["Kingfisher"],
    ...weekly("mon,wed"),
    ...elsewhere,
  },
  {
    name: "Website: what's next",
    day: -70,
    at: "11:00",
    minutes: 45,
    organizer: "felix.brandt",
    people: ["kofi.mensah", "duarte.reis", "frida.lund"],
    rooms: ["Heron", "Sardinha"],
    ...weekly("tue,thu"),
    ...elsewhere,
  },
  {
    name: "Accounts",
    day: -70,
    at: "13:00",
    minutes: 120,
    organizer: "vera.simon",
    people: ["emma.schulte"],
    rooms: ["Wren"],
    ...weekly("wed"),
    ...elsewhere,
  },
  {
    name: "Interviews",
    day: -70,
    at: "14:00",
    minutes: 180,
    organizer: "lena.hoffmann",
    people: ["carl.winter"],
    rooms: ["Swift"],
    othersCanView: false,
    ...weekly("mon,wed,fri"),
    ...elsewhere,
  },
  {
    name: "Catering tasting",
    day: 2,
    at: "12:00",
    organizer: "levin.claasen",
    people: ["britta.hansen", "alma.jensen", "gregor.maass"],
    rooms: ["Compass"],
    ...elsewhere,
  },
  {
    name: "Harbour watch",
    day: -70,
    at: "09:00",
    minutes: 30,
    organizer: "enno.petersen",
    people: ["karim.aziz", "gregor.maass"],
    rooms: ["Anchor"],
    ...weekly(WORK_DAYS),
    ...elsewhere,
  },
  {
    name: "Recording overnight",
    day: -70,
    at: "21:00",
    minutes: 300,
    organizer: "rui.tavares",
    people: ["anton.fischer"],
    rooms: ["Azulejo", "Robin"],
    ...weekly("wed"),
    ...elsewhere,
  },
];
