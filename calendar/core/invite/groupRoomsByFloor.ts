/*
 * Sorts rooms into floors and groups, keeping the order of the keys in a list beside each object.
 */
import { groupBy } from "es-toolkit";
import type { Room } from "../events/EventData.ts";
import { NO_FLOOR, NO_GROUP, type Ordered, type RoomsByFloor } from "./state.ts";

/**
 * The list is needed because an object puts keys such as "2" first, whatever order they were added
 * in.
 */
const order = <Value>(
  byKey: Record<string, Value>,
  compare?: (one: string, other: string) => number,
): Ordered<Value> => ({ order: Object.keys(byKey).sort(compare), byKey });

/** Rooms without a floor come first. */
export const compareFloors = (one: string, other: string) =>
  Number(other === NO_FLOOR) - Number(one === NO_FLOOR) || Number(one) - Number(other);

/** As the page shows them: floor by floor, and there group by group. */
export function groupRoomsByFloor(rooms: readonly Room[]): RoomsByFloor {
  const shown = rooms.map((room) => ({ ...room, isRoomResource: true as const }));
  // A floor that is null, 0 or empty falls under NO_FLOOR.
  const floors = Object.entries(groupBy(shown, ({ floor }) => String(floor || NO_FLOOR)));
  // Floors compare as numbers, so "2" comes before "10"; groups sort as text.
  return order(
    Object.fromEntries(
      floors.map(([floor, onFloor]) => [
        floor,
        order(groupBy(onFloor, ({ group }) => group || NO_GROUP)),
      ]),
    ),
    compareFloors,
  );
}
