import { colleagues } from "./colleagues.ts";
import { home } from "./home.ts";
import { copyOccurrence, type KeptEvent } from "./KeptEvent.ts";
import { getOccurrences } from "./occurrences.ts";
import { sow } from "./sow.ts";
import { DAY, HOUR } from "./time.ts";
import { work } from "./work.ts";

/** Weeks from now on which nothing repeats. */
const EMPTY_WEEK = 3;

/** All that happens to her and around her; the present week begins at `monday`. */
export function makeEvents(monday: number): KeptEvent[] {
  const own = [...sow(work, monday, 1001), ...sow(home, monday, 2001)];
  for (const event of own.filter(({ repetition }) => repetition)) {
    const start = monday + 7 * EMPTY_WEEK * DAY;
    event.missing = getOccurrences(event, { start, end: start + 7 * DAY }).map(
      (each) => each.start,
    );
  }
  const [standUp] = own;
  const changed = standUp ? [moveOccurrence(standUp, monday + 2 * DAY)] : [];
  return [...own, ...changed, ...sow(colleagues, monday, 3001)];
}

/** On one day it is an hour later. */
function moveOccurrence(series: KeptEvent, day: number): KeptEvent {
  const usual = day + (series.start % DAY);
  series.missing = [...series.missing, usual];
  const { start, end, ...occurrence } = copyOccurrence(series, 1900, usual);
  return { ...occurrence, start: start + HOUR, end: end + HOUR };
}
