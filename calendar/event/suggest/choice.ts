/** A row of suggestions: the text that it stands for, and whether it can't be chosen. */
export interface Row {
  text: string;
  isDisabled: boolean;
}

/** The next row that can be chosen, round the ends; the same one when there is none. */
export function getNextEnabled(rows: readonly Row[], from: number, step: 1 | -1): number {
  const count = rows.length;
  let index = step < 0 && from < 0 ? 0 : from;
  for (let tried = 0; tried < count; tried += 1) {
    index = (index + step + count) % count;
    if (rows[index]?.isDisabled === false) {
      return index;
    }
  }
  return from;
}

/**
 * The row that a new list offers to the key Enter. For an address it must be the one that is being
 * typed: another person's would be taken for it.
 */
export function getOffered(rows: readonly Row[], typed: string): number {
  const wanted = typed.trim().toLowerCase();
  if (!wanted.includes("@")) {
    return getNextEnabled(rows, -1, 1);
  }
  const same = rows.findIndex(({ text }) => text.toLowerCase() === wanted);
  if (same >= 0) {
    return rows[same]?.isDisabled ? -1 : same;
  }
  return rows.findIndex(
    ({ text, isDisabled }) => !isDisabled && text.toLowerCase().startsWith(wanted),
  );
}
