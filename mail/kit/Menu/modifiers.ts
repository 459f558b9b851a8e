/*
 * Ready modifiers for the menu, each bound to one value of its size, theme, view or width.
 */
import { withBemMod } from "../core/modifiers.tsx";
import { cnMenu } from "./cnMenu.ts";
import type { MenuProps } from "./Menu.tsx";

/* @__NO_SIDE_EFFECTS__ */
function withMod(mod: Readonly<Record<string, string>>) {
  return withBemMod<MenuProps>(cnMenu(), mod);
}

export const withSizeM = withMod({ size: "m" });
export const withSizeS = withMod({ size: "s" });
export const withThemeNormal = withMod({ theme: "normal" });
/**
 * The view in which a menu with a value makes room for check marks.
 */
export const withViewDefault = withMod({ view: "default" });
export const withWidthAuto = withMod({ width: "auto" });
export const withWidthMax = withMod({ width: "max" });
