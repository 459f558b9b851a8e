let last = 0;

/** Counts up for the life of the page; every id that must be unique in the page draws on it. */
export function nextNumber(): number {
  last += 1;
  return last;
}
