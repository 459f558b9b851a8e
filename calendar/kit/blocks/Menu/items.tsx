import { Children, cloneElement, type ReactElement, type ReactNode } from "react";
import { isBlock } from "../core/isBlock.ts";
import { MenuGroup } from "./MenuGroup.tsx";
import { MenuItem } from "./MenuItem.tsx";
import type { ItemDescriptor, MenuGroupProps, MenuItemProps, MenuValue } from "./types.ts";

const isItem = (node: ReactNode) => isBlock<MenuItemProps>(node, "menu__item");
const isGroup = (node: ReactNode) => isBlock<MenuGroupProps>(node, "menu__group");

/** Draws an item or a group that is given as data. */
export function normalizeItem(descriptor: ItemDescriptor, index: number): ReactElement {
  if (typeof descriptor === "string") {
    return <MenuItem key={index}>{descriptor}</MenuItem>;
  }
  if ("items" in descriptor) {
    return (
      <MenuGroup key={index} title={descriptor.title}>
        {descriptor.items.map(normalizeItem)}
      </MenuGroup>
    );
  }
  const { text, elemMods, ...props } = descriptor;
  return (
    <MenuItem key={index} disabled={Boolean(elemMods?.disabled)} {...props}>
      {text}
    </MenuItem>
  );
}

/** Tells all items whether they are chosen, and makes items of what is neither item nor group. */
export function toItems(
  children: ReactNode,
  chosen: readonly MenuValue[],
  nowrap: boolean | undefined,
): ReactNode {
  return Children.map(children, (child) => {
    if (isItem(child)) {
      return cloneElement(child, { checked: chosen.includes(child.props.val ?? null) });
    }
    if (isGroup(child)) {
      return cloneElement(child, {}, toItems(child.props.children, chosen, nowrap));
    }
    return nowrap || child === null ? child : <MenuItem>{child}</MenuItem>;
  });
}

/** The properties of all items in their order, those in groups too. */
export function getItemProps(children: ReactNode): MenuItemProps[] {
  const items: MenuItemProps[] = [];
  Children.forEach(children, (child) => {
    if (isItem(child)) {
      items.push(child.props);
    } else if (isGroup(child)) {
      items.push(...getItemProps(child.props.children));
    }
  });
  return items;
}
