/*
 * Makes the seven `control` wrappers for Text, from `xxs` to `xxl`, and brings in `control.css`,
 * so that importing any one of them loads that stylesheet.
 */
import "./control.css";
import { withTypography } from "./withTypography.ts";

export const withTypographyControlL = withTypography("control-l");
export const withTypographyControlM = withTypography("control-m");
export const withTypographyControlS = withTypography("control-s");
export const withTypographyControlXL = withTypography("control-xl");
export const withTypographyControlXS = withTypography("control-xs");
export const withTypographyControlXXL = withTypography("control-xxl");
export const withTypographyControlXXS = withTypography("control-xxs");
