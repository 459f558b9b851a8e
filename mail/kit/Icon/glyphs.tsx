import type { ComponentType } from "react";
import { type Wrapper, withBemMod } from "../core/modifiers.tsx";
import { cnIcon, type IconProps } from "./Icon.tsx";
import "./glyphs.css";

/** A glyph is drawn inside the icon, in the colour of the text around it. */
/* @__NO_SIDE_EFFECTS__ */
function withGlyph(glyph: string, Drawing: ComponentType): Wrapper<IconProps> {
  return withBemMod<IconProps>(cnIcon(), { glyph }, (Icon) => ({ className, ...rest }) => (
    <Icon {...rest} className={cnIcon({ hasGlyph: true }, [className])}>
      <Drawing />
    </Icon>
  ));
}

/** A type is only a class: its picture lies in the stylesheet. */
/* @__NO_SIDE_EFFECTS__ */
function withType(type: string): Wrapper<IconProps> {
  return withBemMod<IconProps>(cnIcon(), { type });
}

export const withGlyphTypeCheck = withGlyph("type-check", () => (
  <svg focusable="false" width="16" height="10" aria-hidden="true">
    <path d="M7.207 7.506 3.629 3.81 2.343 4.939 7.184 9.941 15.646 1.513 14.382.362z" />
  </svg>
));

export const withGlyphXSign = withGlyph("x-sign", () => (
  <svg focusable="false" viewBox="0 0 20 20" aria-hidden="true">
    <path d="M10,20 C4.5,20 0,15.5 0,10 C0,4.5 4.5,0 10,0 C15.5,0 20,4.5 20,10 C20,15.5 15.5,20 10,20 L10,20 L10,20 L10,20 Z M15,6.4 L13.6,5 L10,8.6 L6.4,5 L5,6.4 L8.6,10 L5,13.6 L6.4,15 L10,11.4 L13.6,15 L15,13.6 L11.4,10 L15,6.4 L15,6.4 L15,6.4 L15,6.4 Z" />
  </svg>
));

export const withTypeCross = withType("cross");
export const withTypeCrossWebsearch = withType("cross-websearch");
