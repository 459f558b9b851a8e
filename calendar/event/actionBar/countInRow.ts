/** A button and the gap after it. */
const PLACE = 42;

/** How many of the buttons stand in the row. When some don't fit, the ellipsis takes a place, too. */
export function countInRow(count: number, width: number): number {
  const places = Math.floor(width / PLACE);
  return places >= count ? count : Math.max(places - 1, 0);
}
