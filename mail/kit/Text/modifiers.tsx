/*
 * Makes the wrappers that give Text its typography and weight, one for each value, by handing
 * `withBemMod` the block's name and a single modifier. A caller composes the ones it needs around
 * Text, and `index.ts` passes them on together with it. The two kinds differ in what becomes of
 * the prop: `typography` has to reach Text, while `weight` is removed on the way.
 */
import { type Wrapper, withBemMod } from "../core/modifiers.tsx";
import type { TextProps, Typography, Weight } from "./Text.tsx";
import { cnText } from "./Text.tsx";
import "./typography.css";

/* @__NO_SIDE_EFFECTS__ */
function withTypography(typography: Typography): Wrapper<TextProps> {
  // The prop isn't stripped here, because Text compares it between updates to know when to measure
  // its lines again. Text itself keeps it off the element.
  return withBemMod<TextProps>(cnText(), { typography });
}

/* @__NO_SIDE_EFFECTS__ */
function withWeight(weight: Weight): Wrapper<TextProps> {
  // Text has no use for `weight` and spreads unknown props onto its element, so the wrapper
  // removes it before drawing. Without this step it would show up as an attribute.
  return withBemMod<TextProps>(cnText(), { weight }, (Text) => ({ weight: _, ...rest }) => (
    <Text {...rest} />
  ));
}

/**
 * The names are checked against `Typography`, so a size that a group lacks, such as `caption-s`,
 * doesn't compile. The calls are marked as free of side effects, which lets a bundler drop the
 * wrappers nobody imports.
 */
export const withTypographyBodyLongL = withTypography("body-long-l");
export const withTypographyBodyLongM = withTypography("body-long-m");
export const withTypographyBodyLongS = withTypography("body-long-s");
export const withTypographyBodyLongXL = withTypography("body-long-xl");
export const withTypographyBodyShortL = withTypography("body-short-l");
export const withTypographyBodyShortM = withTypography("body-short-m");
export const withTypographyBodyShortS = withTypography("body-short-s");
export const withTypographyBodyShortXL = withTypography("body-short-xl");
export const withTypographyCaptionL = withTypography("caption-l");
export const withTypographyCaptionM = withTypography("caption-m");
export const withTypographyCaptionXL = withTypography("caption-xl");
export const withTypographyControlL = withTypography("control-l");
export const withTypographyControlM = withTypography("control-m");
export const withTypographyControlS = withTypography("control-s");
export const withTypographyControlXL = withTypography("control-xl");
export const withTypographyControlXS = withTypography("control-xs");
export const withTypographyControlXXL = withTypography("control-xxl");
export const withTypographyControlXXS = withTypography("control-xxs");
export const withTypographyDisplayL = withTypography("display-l");
export const withTypographyDisplayM = withTypography("display-m");
export const withTypographyDisplayS = withTypography("display-s");
export const withTypographyDisplayXL = withTypography("display-xl");
export const withTypographyHeadlineL = withTypography("headline-l");
export const withTypographyHeadlineM = withTypography("headline-m");
export const withTypographyHeadlineS = withTypography("headline-s");
export const withTypographyHeadlineXL = withTypography("headline-xl");
export const withTypographyHeadlineXS = withTypography("headline-xs");
export const withTypographyOverlineL = withTypography("overline-l");
export const withTypographyOverlineM = withTypography("overline-m");
export const withTypographyOverlineS = withTypography("overline-s");
export const withTypographySubheaderL = withTypography("subheader-l");
export const withTypographySubheaderM = withTypography("subheader-m");
export const withTypographySubheaderS = withTypography("subheader-s");
export const withTypographySubheaderXL = withTypography("subheader-xl");

export const withWeightBold = withWeight("bold");
export const withWeightLight = withWeight("light");
export const withWeightMedium = withWeight("medium");
export const withWeightRegular = withWeight("regular");
