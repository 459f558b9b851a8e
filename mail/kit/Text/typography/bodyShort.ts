/*
 * Makes the four `body-short` wrappers for Text, from `s` to `xl`, and brings in `bodyShort.css`.
 */
import "./bodyShort.css";
import { withTypography } from "./withTypography.ts";

export const withTypographyBodyShortL = withTypography("body-short-l");
export const withTypographyBodyShortM = withTypography("body-short-m");
export const withTypographyBodyShortS = withTypography("body-short-s");
export const withTypographyBodyShortXL = withTypography("body-short-xl");
