import { toClassName } from "../core/entity.ts";
import type { MenuGroupProps, MenuItemProps, MenuProps } from "./types.ts";

export function MenuItem({ children, mix, cls }: MenuItemProps) {
  return <div className={toClassName({ block: "menu", elem: "item" }, mix, cls)}>{children}</div>;
}
MenuItem.displayName = "menu__item";

export function MenuGroup({ children, mix, cls }: MenuGroupProps) {
  return <div className={toClassName({ block: "menu", elem: "group" }, mix, cls)}>{children}</div>;
}
MenuGroup.displayName = "menu__group";

export function Menu({ children, mix, cls }: MenuProps) {
  return <div className={toClassName({ block: "menu" }, mix, cls)}>{children}</div>;
}
Menu.displayName = "menu";
Menu.Item = MenuItem;
Menu.Group = MenuGroup;
