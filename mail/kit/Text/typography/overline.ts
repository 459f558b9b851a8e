/*
 * Makes the three `overline` wrappers for Text and brings in `overline.css`.
 */
import "./overline.css";
import { withTypography } from "./withTypography.ts";

export const withTypographyOverlineL = withTypography("overline-l");
export const withTypographyOverlineM = withTypography("overline-m");
export const withTypographyOverlineS = withTypography("overline-s");
