/*
 * Makes the five `headline` wrappers for Text, which start at `xs` and end at `xl`, and brings in
 * `headline.css`.
 */
import "./headline.css";
import { withTypography } from "./withTypography.ts";

export const withTypographyHeadlineL = withTypography("headline-l");
export const withTypographyHeadlineM = withTypography("headline-m");
export const withTypographyHeadlineS = withTypography("headline-s");
export const withTypographyHeadlineXL = withTypography("headline-xl");
export const withTypographyHeadlineXS = withTypography("headline-xs");
