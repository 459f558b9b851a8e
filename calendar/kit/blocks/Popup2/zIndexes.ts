/** Each group has a thousand of its own. */
const ZINDEX_FACTOR = 1000;

/** What visible layers hold, by group, in the order in which they were shown. */
const held = new Map<number, readonly number[]>();

/** The lowest z-index above all visible layers of the group. */
export function takeZIndex(group: number): number {
  const zIndexes = held.get(group) ?? [];
  const zIndex = (zIndexes[zIndexes.length - 1] ?? (group + 1) * ZINDEX_FACTOR) + 1;
  held.set(group, [...zIndexes, zIndex]);
  return zIndex;
}

export function releaseZIndex(group: number, zIndex: number): void {
  held.set(group, held.get(group)?.filter((other) => other !== zIndex) ?? []);
}
