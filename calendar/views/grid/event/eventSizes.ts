import { styleSize } from "../../../common/styleVariables.ts";

export type HeightSize = "xs" | "s" | "m" | "l" | "xl";
export type WidthSize = "s" | "m" | "l";

const BORDERS = 2 * styleSize("event_borderWidth");
const MIN_HEIGHT = styleSize("event_minHeight");
const LINE = styleSize("event_lineHeight");
const PADDING = 2 * styleSize("event_verticalPadding");
const [SMALL, MEDIUM, LARGE, XLARGE] = [
  styleSize("event_minHeight_small"),
  styleSize("event_minHeight_medium"),
  styleSize("event_minHeight_large"),
  styleSize("event_minHeight_xlarge"),
];

/** By the share of the column's width. */
export function getWidthSize(fraction: number): WidthSize {
  if (fraction < 1 / 4) {
    return "s";
  }
  return fraction < 1 ? "m" : "l";
}

/** By the height that no other event covers; bars have none. */
export function getHeightSize(height: number | undefined): HeightSize {
  if (!height) {
    return "s";
  }
  if (height <= SMALL) {
    return "xs";
  }
  if (height < MEDIUM) {
    return "s";
  }
  if (height < LARGE) {
    return "m";
  }
  return height < XLARGE ? "l" : "xl";
}

export const getContentHeight = (height: number) =>
  Math.max(height - BORDERS, MIN_HEIGHT - BORDERS);

/** The lines that the name has below the line of its times. */
export function getNameLines(height: number | undefined): number {
  return height && getHeightSize(height) === "xl"
    ? Math.floor((getContentHeight(height) - PADDING - LINE) / LINE)
    : 1;
}
