import type { Room } from "../events/EventData.ts";
import type { BusyInterval, RestrictionInterval } from "../rooms/schedules.ts";

/** What a room must have, in the order in which the server is told. */
export const ROOM_FILTERS = [
  "voice_conferencing",
  "video",
  "lcd_panel",
  "marker_board",
  "projector",
  "small",
  "medium",
  "large",
] as const;
export type RoomFilter = Record<(typeof ROOM_FILTERS)[number], boolean>;

/** The key of rooms without a floor; it comes before all floors. */
export const NO_FLOOR = "NO_FLOOR";
/** The key of rooms without a group; groups are sorted by their keys. */
export const NO_GROUP = "00_NO_GROUP";

/** Things by their keys, and the order of these. */
export interface Ordered<Value> {
  order: readonly string[];
  byKey: Readonly<Record<string, Value>>;
}

export type RoomsByFloor = Ordered<Ordered<readonly (Room & { isRoomResource: true })[]>>;

type ByDayAndEmail<Value> = Readonly<Record<string, Readonly<Record<string, readonly Value[]>>>>;

export interface InviteState {
  filter: Readonly<RoomFilter>;
  onSiteFilter: { readonly floors: readonly string[] };
  interface: { readonly officeId: number; readonly isLoading: boolean; readonly showDate: number };
  resources: {
    readonly offices: Readonly<Record<string, { floors: RoomsByFloor }>>;
    /** Days are told by their first moments. */
    readonly intervals: ByDayAndEmail<BusyInterval>;
    readonly restrictions: ByDayAndEmail<RestrictionInterval>;
  };
}
