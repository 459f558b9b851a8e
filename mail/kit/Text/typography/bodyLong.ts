/*
 * Makes the four `body-long` wrappers for Text and brings in `bodyLong.css` along with them.
 */
import "./bodyLong.css";
import { withTypography } from "./withTypography.ts";

export const withTypographyBodyLongL = withTypography("body-long-l");
export const withTypographyBodyLongM = withTypography("body-long-m");
export const withTypographyBodyLongS = withTypography("body-long-s");
export const withTypographyBodyLongXL = withTypography("body-long-xl");
