/*
 * Holds the sample's offices and meeting rooms and answers searches among them. Compact rows are
 * expanded once, when the module loads, into full room records that carry the names of their
 * office, and both findRoom and findRooms read that one array. A room's address is derived from
 * its name, and closedTimes is keyed by the same address, so renaming a room also means changing
 * its key there.
 */
import type { OfficeFields } from "../../../calendar/core/offices/OfficeRecord.ts";
import type { RoomDetails } from "../../../calendar/core/people/UserOrRoom.ts";
import { HOUR } from "./time.ts";

export const BERLIN = 1;
export const HAMBURG = 2;
export const LISBON = 3;
const CHAPEL = 4;
/** Its places are booked for whole days. */
const DESKS = 17;

/**
 * The id is a number here, so that rows and searches can compare it directly.
 */
export interface Office extends Omit<OfficeFields, "id"> {
  id: number;
  tzOffset: number;
}

export const offices: Office[] = [
  { id: BERLIN, name: "Spree Yard", cityName: "Berlin", tzOffset: HOUR },
  { id: DESKS, name: "Spree Yard, desks", cityName: "Berlin", tzOffset: HOUR },
  { id: HAMBURG, name: "Old Granary", cityName: "Hamburg", tzOffset: HOUR },
  { id: CHAPEL, name: "• Chapel, closed for repairs", cityName: "Hamburg", tzOffset: HOUR },
  { id: LISBON, name: "Rua da Luz", cityName: "Lisbon", tzOffset: 0 },
];

/**
 * The last element holds details that few rooms have; it also overrides the defaults set for a
 * room.
 */
type Row = [
  name: string,
  officeId: number,
  floor: number | null,
  group: string | null,
  seats: number,
  more?: Partial<RoomDetails>,
];

const rows: Row[] = [
  ["Heron", BERLIN, 1, "River side", 4],
  ["Kingfisher", BERLIN, 1, "River side", 8, { video: 4101, lcdPanel: 1 }],
  ["Swift", BERLIN, 1, "Yard side", 2],
  ["Robin", BERLIN, 2, "River side", 6, { lcdPanel: 1 }],
  ["Nightingale", BERLIN, 2, "Yard side", 12, { video: 4102, projector: 1, markerBoard: true }],
  ["Wren", BERLIN, 2, "Yard side", 3],
  ["Crane", BERLIN, 3, null, 30, { video: 4103, projector: 2, guestWifi: true }],
  [
    "Owl",
    BERLIN,
    3,
    null,
    6,
    { canBook: false, protection: "The board's room. Ask the reception for it." },
  ],
  ["Roof terrace", BERLIN, null, null, 20, { description: "Only in summer, and only when dry." }],
  ["Anchor", HAMBURG, 1, null, 6, { video: 4201, lcdPanel: 1 }],
  ["Compass", HAMBURG, 1, null, 10, { video: 4202, projector: 1 }],
  ["Lantern", HAMBURG, 2, null, 4],
  ["Azulejo", LISBON, 1, null, 8, { video: 4301, lcdPanel: 1 }],
  ["Sardinha", LISBON, 1, null, 4],
  ["Desk 1.01", DESKS, 1, "Quiet zone", 1],
  ["Desk 1.02", DESKS, 1, "Quiet zone", 1],
  ["Desk 1.03", DESKS, 1, "By the window", 1],
];

export type SampleRoom = RoomDetails & { name: string; officeId: number; seats: number };

/**
 * Runs of characters other than ASCII letters, digits and underscores become one hyphen in the
 * address: "Desk 1.01" gives "desk-1-01". `more` is spread last, which is how "Owl" turns the
 * usual `canBook: true` into false.
 */
export const rooms: SampleRoom[] = rows.map(([name, officeId, floor, group, seats, more]) => {
  // A row whose office is not listed still yields a room, with empty office and city names.
  const office = offices.find(({ id }) => id === officeId);
  return {
    email: `${name.toLowerCase().replace(/\W+/g, "-")}@rooms.example.com`,
    name,
    officeId,
    officeName: office?.name ?? "",
    cityName: office?.cityName ?? "",
    floor,
    group,
    groupName: group,
    seats,
    capacity: seats,
    canBook: true,
    mapUrl: `https://people.example.com/rooms/${encodeURIComponent(name)}`,
    ...more,
  };
});

/**
 * The address must match exactly, in lower case as it was built; otherwise the result is
 * undefined.
 */
export const findRoom = (email: string): SampleRoom | undefined =>
  rooms.find((room) => room.email === email);

/** When nobody may be in them, by address. What lacks an end lasts all day. */
export const closedTimes: Readonly<Record<string, { from?: string; to?: string; title: string }>> =
  {
    "roof-terrace@rooms.example.com": { from: "19:00", title: "The neighbours sleep" },
    "crane@rooms.example.com": { to: "10:00", title: "Cleaning" },
  };

/**
 * Together with isLarge this splits rooms without gaps: up to 4 seats is small, 5 to 10 medium, 11
 * and more large.
 */
const isSmall = (seats: number) => seats <= 4;
const isLarge = (seats: number) => seats > 10;

/** What a room needs to pass the filter of that name. */
const filters: Readonly<Record<string, (room: SampleRoom) => unknown>> = {
  // Results are judged by truthiness, so a video number or a count of projectors passes as well as
  // true. A name that is not among these keys lets no room pass, whereas an empty name is skipped.
  voice_conferencing: (room) => room.voiceConferencing,
  video: (room) => room.video,
  lcd_panel: (room) => room.lcdPanel,
  marker_board: (room) => room.markerBoard,
  projector: (room) => room.projector,
  small: ({ seats }) => isSmall(seats),
  medium: ({ seats }) => !isSmall(seats) && !isLarge(seats),
  large: ({ seats }) => isLarge(seats),
};

/** Rooms of an office that have all that is asked for: names of filters, joined by commas. */
export const findRooms = (officeId: number | null | undefined, filter = ""): SampleRoom[] =>
  rooms.filter(
    (room) =>
      (!officeId || room.officeId === officeId) &&
      filter.split(",").every((name) => !name || filters[name]?.(room)),
  );
