import type { ComponentType } from "react";
import { type Wrapper, withBemMod } from "../core/modifiers.tsx";
import { cnIcon, type IconProps } from "./Icon.tsx";
import { CHECK, X_SIGN } from "./shapes.ts";
import "./glyphs.css";

type Drawing = ComponentType<Pick<IconProps, "size">>;

/** A glyph is drawn inside the icon, in the colour of the text around it. */
/* @__NO_SIDE_EFFECTS__ */
export function withGlyph(glyph: string, Drawing: Drawing): Wrapper<IconProps> {
  return withBemMod<IconProps>(cnIcon(), { glyph }, (Icon) => ({ className, ...rest }) => (
    <Icon {...rest} className={cnIcon({ hasGlyph: true }, [className])}>
      <Drawing size={rest.size} />
    </Icon>
  ));
}

/** A type is only a class: its picture lies in the stylesheet. */
/* @__NO_SIDE_EFFECTS__ */
export function withType(type: string): Wrapper<IconProps> {
  return withBemMod<IconProps>(cnIcon(), { type });
}

export const withGlyphTypeCheck = withGlyph("type-check", () => (
  <svg focusable="false" width="16" height="10" aria-hidden="true">
    <path d={CHECK} />
  </svg>
));

export const withGlyphXSign = withGlyph("x-sign", () => (
  <svg focusable="false" viewBox="0 0 20 20" aria-hidden="true">
    <path d={X_SIGN} />
  </svg>
));

export const withTypeCross = withType("cross");
export const withTypeCrossWebsearch = withType("cross-websearch");
