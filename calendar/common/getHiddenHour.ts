/**
 * How far below the line of the present minute the ruler's next hour stands, when its label would
 * run into the time beside the line; nothing when both have room.
 */
export function getHiddenHour(
  lineTop: number,
  hourHeight: number,
  labelHeight: number,
): number | null {
  const offset = Math.round(lineTop / hourHeight) * hourHeight - lineTop;
  return Math.abs(offset) < labelHeight ? offset : null;
}
