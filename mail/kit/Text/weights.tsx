/*
 * Makes the four weight wrappers for Text. Each removes `weight` before drawing, since Text would
 * otherwise spread it onto its element as an attribute.
 */
import { type Wrapper, withBemMod } from "../core/modifiers.tsx";
import { cnText, type TextProps, type Weight } from "./Text.tsx";

/* @__NO_SIDE_EFFECTS__ */
function withWeight(weight: Weight): Wrapper<TextProps> {
  return withBemMod<TextProps>(cnText(), { weight }, (Text) => ({ weight: _, ...rest }) => (
    <Text {...rest} />
  ));
}

export const withWeightBold = withWeight("bold");
export const withWeightLight = withWeight("light");
export const withWeightMedium = withWeight("medium");
export const withWeightRegular = withWeight("regular");
