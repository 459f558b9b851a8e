/*
 * Makes the four `display` wrappers for Text, from `s` to `xl`, and brings in `display.css`.
 */
import "./display.css";
import { withTypography } from "./withTypography.ts";

export const withTypographyDisplayL = withTypography("display-l");
export const withTypographyDisplayM = withTypography("display-m");
export const withTypographyDisplayS = withTypography("display-s");
export const withTypographyDisplayXL = withTypography("display-xl");
