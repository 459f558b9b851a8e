import type { TimeGridItem } from "./GridItem.ts";

export interface TimeGridGeometry {
  minHeight: number;
  itemsGap: number;
  /** Height of one time row. */
  rowHeight: number;
  /** Height of the line between two hours. */
  hourSepHeight: number;
  /** How far each nesting level moves to the right. */
  groupShift: number;
  /** Kept free at the column's right edge, to press on. */
  marginRight: number;
}

export interface TimeGridItemStyle {
  top: string;
  height: string;
  width: string;
  left: string;
}

type Place = Omit<TimeGridItem<unknown>, "item">;

/** The box of a placed item within its day column. */
export function getTimeGridItemStyle(place: Place, geometry: TimeGridGeometry): TimeGridItemStyle {
  const { itemsGap, rowHeight, groupShift } = geometry;
  const height = place.spanRows * rowHeight - 2 * itemsGap - geometry.hourSepHeight;
  const shift = place.groupDepth * groupShift;
  const reserved = geometry.marginRight + place.groupHeight * groupShift + shift;
  /** So many columns, each an equal share of what is not reserved, and some pixels. */
  const columns = (count: number, pixels: number) => {
    const share = count / place.columnsTotal;
    return addPixels(100 * share, pixels - reserved * share);
  };
  return {
    top: `${round(place.row * rowHeight + itemsGap)}px`,
    height: `${round(Math.max(geometry.minHeight, height))}px`,
    width: columns(place.spanColumns, -itemsGap),
    left: columns(place.column, itemsGap + shift),
  };
}

function addPixels(percent: number, pixels: number): string {
  if (percent === 0) {
    return `${round(pixels)}px`;
  }
  return `calc(${round(percent)}% ${pixels < 0 ? "-" : "+"} ${round(Math.abs(pixels))}px)`;
}

function round(value: number): number {
  return Math.round(value * 1000) / 1000;
}
