/*
 * Makes the four `subheader` wrappers for Text, from `s` to `xl`, and brings in `subheader.css`.
 */
import "./subheader.css";
import { withTypography } from "./withTypography.ts";

export const withTypographySubheaderL = withTypography("subheader-l");
export const withTypographySubheaderM = withTypography("subheader-m");
export const withTypographySubheaderS = withTypography("subheader-s");
export const withTypographySubheaderXL = withTypography("subheader-xl");
