/*
 * Makes the popup's variants, each tied to one prop value, such as `theme` with "clear".
 */
import { withBemMod } from "../core/modifiers.tsx";
import type { PopupProps } from "../types.ts";
import { cnPopup } from "./cnPopup.ts";

export { withTargetAnchor } from "./withTargetAnchor.tsx";

/* @__NO_SIDE_EFFECTS__ */
function withMod(mod: Readonly<Record<string, string | true>>) {
  // There is no third argument, unlike in `withTargetAnchor`: these variants bring no component of
  // their own.
  return withBemMod<PopupProps>(cnPopup(), mod);
}

export const withNonvisual = withMod({ nonvisual: true });
export const withThemeClear = withMod({ theme: "clear" });
export const withThemeNormal = withMod({ theme: "normal" });
export const withViewDefault = withMod({ view: "default" });
