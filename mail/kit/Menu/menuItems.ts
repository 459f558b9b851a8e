import { flatMap } from "../core/flatMap.ts";
import type { MenuGroupNode, MenuItemNode, MenuNode } from "../types.ts";

export const isGroup = (node: MenuNode): node is MenuGroupNode => "items" in node;

/** The items in the order in which they are drawn, groups opened in place. */
export function flattenItems(nodes: readonly MenuNode[]): MenuItemNode[] {
  return flatMap((node) => (isGroup(node) ? flattenItems(node.items) : node), nodes);
}

/** The next item that can be chosen; past an end the walk goes on at the other. */
export function getNextNotDisabledIndex(
  items: readonly MenuItemNode[],
  start: number,
  direction: 1 | -1,
): number {
  let index = start;
  for (const _ of items) {
    index += direction;
    if (index < 0) {
      index = items.length - 1;
    } else if (index >= items.length) {
      index = 0;
    }
    if (!items[index]?.disabled) {
      break;
    }
  }
  return index;
}

export function isChosen(value: unknown, item: MenuItemNode): boolean {
  return Array.isArray(value)
    ? value.includes(item.value)
    : value !== undefined && item.value === value;
}

/** What a choice makes of a menu's value: a list takes it in, or drops what it has already. */
export function getNextValue(value: unknown, chosen: unknown): unknown {
  if (!Array.isArray(value)) {
    return chosen;
  }
  return value.includes(chosen) ? value.filter((one) => one !== chosen) : [...value, chosen];
}
