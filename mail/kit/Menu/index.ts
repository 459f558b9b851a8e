/*
 * Puts the menu together: its default parts go into a registry, and the exported Menu is the base
 * one wrapped with it.
 */
import { withGlyphTypeCheck } from "../Icon/glyphs.tsx";
import { Icon } from "../Icon/Icon.tsx";
import { Registry, withRegistry } from "../registry/registry.tsx";
import { cnMenu } from "./cnMenu.ts";
import { Menu as BaseMenu } from "./Menu.tsx";
import { MenuGroup, MenuItem, MenuText, MenuTitle } from "./parts.tsx";

export { cnMenu } from "./cnMenu.ts";
export { Group, Item, withJsxContent } from "./collection.tsx";
export type { MenuProps } from "./Menu.tsx";
export * from "./modifiers.ts";
export { useMenuItem } from "./useMenuItem.ts";

/**
 * The id has to be the one that Menu and its parts ask for, here cnMenu() in both places.
 */
export const menuRegistry = new Registry({ id: cnMenu() }).fill({
  Group: MenuGroup,
  Item: MenuItem,
  Text: MenuText,
  Title: MenuTitle,
  Icon: withGlyphTypeCheck(Icon),
});

export const Menu = withRegistry(menuRegistry)(BaseMenu);
