import { createContext, type RefObject } from "react";
import { MenuNavigation } from "./MenuNavigation.ts";
import type { ChoiceHandler, MenuProps } from "./types.ts";

interface MenuContextValue extends Pick<MenuProps, "type" | "size" | "disabled"> {
  /** Show whether an item is chosen by a glyph. */
  hasGlyphs: boolean;
  choose: RefObject<ChoiceHandler>;
  navigation: MenuNavigation;
}

/** What a menu lets its items know; it stays the same while they choose. */
export const MenuContext = createContext<MenuContextValue>({
  hasGlyphs: false,
  choose: { current: () => {} },
  navigation: new MenuNavigation(),
});
