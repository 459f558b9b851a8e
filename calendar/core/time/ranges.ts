/** Both ends count. */
export const isInRange = (start: number, end: number, time: number) => start <= time && time <= end;

/** Ranges that only touch are apart, but a moment at the end of a range is in it. */
export function rangesDisjoint(
  start: number,
  end: number,
  otherStart: number,
  otherEnd: number,
): boolean {
  return otherStart === otherEnd
    ? end < otherStart || otherEnd < start
    : end <= otherStart || otherEnd <= start;
}
