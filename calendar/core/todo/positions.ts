import { sortBy } from "es-toolkit";
import type { TodoItemRecord } from "./TodoItemRecord.ts";

type Items = Iterable<TodoItemRecord>;

export const sortByPosition = (items: Items): TodoItemRecord[] =>
  sortBy([...items], [({ position }) => position ?? 0]);

/** The place after the last open item, or after the last completed one. */
export function getNextPosition(items: Items, completed: boolean): number {
  const positions = [...items]
    .filter((item) => item.completed === completed)
    .map(({ position }) => position ?? 0);
  return Math.max(0, ...positions) + 1;
}

/** The list's items with new positions: one of them now stands where the other one was. */
export function moveItem(items: Items, movedId: string, targetId: string): TodoItemRecord[] {
  const sorted = sortByPosition(items);
  const target = sorted.findIndex(({ uuid }) => uuid === targetId);
  const moved = sorted.find(({ uuid }) => uuid === movedId);
  if (!moved || target === -1) {
    return sorted;
  }
  const others = sorted.filter((item) => item !== moved);
  return [...others.slice(0, target), moved, ...others.slice(target)].map((item, position) =>
    item.set("position", position),
  );
}

/** Lets items share out the places that they have in the order in which they come. */
export function orderItems(items: readonly TodoItemRecord[]): TodoItemRecord[] {
  const places = sortByPosition(items).map(({ position }) => position);
  return items.map((item, index) => item.set("position", places[index] ?? null));
}
