import { createContext, type ReactNode, type SyntheticEvent } from "react";
import { MenuNavigation } from "./MenuNavigation.ts";
import type { MenuProps, MenuValue } from "./types.ts";

interface MenuContextValue extends Pick<MenuProps, "type" | "size" | "disabled"> {
  /** Show whether an item is chosen by a glyph. */
  hasGlyphs: boolean;
  chosen: readonly MenuValue[];
  choose: (event: SyntheticEvent, val: MenuValue) => void;
  navigation: MenuNavigation;
  /** Makes items of what is none. */
  toItems: (children: ReactNode) => ReactNode;
}

/** What a menu lets its items and groups know. */
export const MenuContext = createContext<MenuContextValue>({
  hasGlyphs: false,
  chosen: [],
  choose: () => {},
  navigation: new MenuNavigation(),
  toItems: (children) => children,
});
