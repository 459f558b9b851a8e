import { type Wrapper, withBemMod } from "../../core/modifiers.tsx";
import { cnText, type TextProps, type Typography } from "../Text.tsx";

/** Each group of sizes has a module of its own, so that a page carries the styles of those it shows. */
/* @__NO_SIDE_EFFECTS__ */
export function withTypography(typography: Typography): Wrapper<TextProps> {
  return withBemMod<TextProps>(cnText(), { typography });
}
