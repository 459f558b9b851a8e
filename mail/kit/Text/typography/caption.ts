/*
 * Makes the three `caption` wrappers for Text and brings in `caption.css`.
 */
import "./caption.css";
import { withTypography } from "./withTypography.ts";

export const withTypographyCaptionL = withTypography("caption-l");
export const withTypographyCaptionM = withTypography("caption-m");
export const withTypographyCaptionXL = withTypography("caption-xl");
