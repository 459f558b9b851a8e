import { clamp } from "es-toolkit";
import { Map as ImmutableMap } from "immutable";
import { DAY, startOf } from "../dates/dates.ts";
import { getTimePath } from "./timePath.ts";

type Keyed<Value> = ImmutableMap<string, Value>;

/** Items of one day by their uuid. */
export type DayBucket<Item> = Keyed<Item>;
/** The days of one week. */
export type WeekBucket<Item> = Keyed<DayBucket<Item>>;
/** Years, their months, their weeks, their days: an item lies in each day that it touches. */
export type TimeIndex<Item> = Keyed<Keyed<Keyed<WeekBucket<Item>>>>;

interface Timed {
  readonly uuid: string | null;
  readonly start: number | null;
  readonly end: number | null;
}

/** Twenty years. What is to last forever comes with an end in the year 9999. */
const LONGEST = 7305 * DAY;
/** Stays while the page is open: an item is taken out of the days under which it was filed. */
const LOADED = Date.now();

/** The first moments of the days that a span touches; of a longer one those around the page's load. */
function getTouchedDays(start: number, end: number): number[] {
  if (end - start > LONGEST) {
    const from = clamp(LOADED - LONGEST / 2, start, end - LONGEST);
    return getTouchedDays(from, from + LONGEST);
  }
  const days: number[] = [];
  let day = startOf(start, "day");
  do {
    days.push(day);
    day += DAY;
  } while (day < end);
  return days;
}

/** Where a `TimeIndex` keeps the item; nowhere without a start. */
export function getTimePlaces({ uuid, start, end }: Timed): string[][] {
  if (start === null || uuid === null) {
    return [];
  }
  return getTouchedDays(start, end ?? start).map((day) => [...getTimePath(day), uuid]);
}

/** One for all that is empty, so that selectors see no change. */
const EMPTY_MAP = ImmutableMap<string, never>();

export function getWeekBucket<Item>(index: TimeIndex<Item>, time: number): WeekBucket<Item> {
  const [year, month, week] = getTimePath(time);
  return index.get(year)?.get(month)?.get(week) ?? EMPTY_MAP;
}

export function getDayBucket<Item>(index: TimeIndex<Item>, time: number): DayBucket<Item> {
  return getWeekBucket(index, time).get(getTimePath(time)[3]) ?? EMPTY_MAP;
}

/** The items of all days from that of `start` to that of `end`. */
export function selectInRange<Item>(
  index: TimeIndex<Item>,
  start: number,
  end: number,
): Map<string, Item> {
  const first = getTimePath(start).map(Number);
  const last = getTimePath(end).map(Number);
  const open = <Value>(branches: Keyed<Value>[], level: number) =>
    branches.flatMap((branch) =>
      Array.from(branch.entries())
        .filter(
          ([key]) => Number(key) >= Number(first[level]) && Number(key) <= Number(last[level]),
        )
        .map(([, value]) => value),
    );
  const days = open(open(open(open([index], 0), 1), 2), 3);
  return new Map(days.flatMap((day) => [...day]));
}
