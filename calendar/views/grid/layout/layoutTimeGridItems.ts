import { compareEvents, type GridItemEvent, meetsRange, type TimeGridItem } from "./GridItem.ts";

const MINUTE = 60 * 1000;
const DAY = 24 * 60 * MINUTE;

interface Options {
  rowDurationMs?: number;
  /** Shorter events are laid out as long as this. */
  minItemDurationMs?: number;
  /** Events that begin later than this after the first of their group are drawn over it. */
  groupingThresholdMs?: number;
}

/** An item with the part of its interval that lies in the day. */
interface Interval<E> {
  start: number;
  end: number;
  placed: TimeGridItem<E>;
}

interface Group<E> {
  items: Interval<E>[];
  start: number;
  /** The latest end of everything in the group. */
  end: number;
  depth: number;
  /** How deep groups are nested in it. */
  height: number;
  groups: Group<E>[];
}

/**
 * Lays out the timed events of the day that begins at `dayStart`. Events that start close together
 * stand side by side; one that starts well inside another lies over it, shifted to the right. The
 * order of the result is the order of drawing.
 */
export function layoutTimeGridItems<E extends GridItemEvent>(
  dayStart: number,
  events: Iterable<E>,
  {
    rowDurationMs = MINUTE,
    minItemDurationMs = 15 * MINUTE,
    groupingThresholdMs = 45 * MINUTE,
  }: Options = {},
): TimeGridItem<E>[] {
  const groups: Group<E>[] = [];
  const previews: Group<E>[] = [];
  for (const item of sortForDay(dayStart, events, minItemDurationMs)) {
    const interval = clip(item, dayStart, rowDurationMs, minItemDurationMs);
    if (item.isPreview) {
      // Drawn over the day at full width; it neither joins nor splits a group.
      previews.push(newGroup(interval, 0));
    } else {
      insertInto(groups, interval, 0, groupingThresholdMs);
    }
  }
  return [...groups, ...previews].flatMap((group) => placeGroup(group, rowDurationMs));
}

function sortForDay<E extends GridItemEvent>(
  dayStart: number,
  events: Iterable<E>,
  minDuration: number,
): E[] {
  const duration = (event: E) => Math.max(minDuration, event.end - event.start);
  return [...events]
    .filter((event) => meetsRange(event, dayStart, dayStart + DAY))
    .sort((a, b) => a.start - b.start || duration(b) - duration(a) || compareEvents(a, b));
}

function clip<E extends GridItemEvent>(
  item: E,
  dayStart: number,
  rowDuration: number,
  minDuration: number,
): Interval<E> {
  const start = Math.max(item.start, dayStart);
  const end = Math.min(Math.max(item.end, item.start + minDuration), dayStart + DAY);
  const placed: TimeGridItem<E> = {
    item,
    row: Math.floor((start - dayStart) / rowDuration),
    spanRows: Math.ceil((end - start) / rowDuration),
    column: 0,
    spanColumns: 1,
    columnsTotal: 1,
    groupDepth: 0,
    groupHeight: 0,
    nonOverlapRows: 0,
  };
  return { start, end, placed };
}

function newGroup<E>(first: Interval<E>, depth: number): Group<E> {
  return { items: [first], start: first.start, end: first.end, depth, height: 0, groups: [] };
}

/** Puts an item into the last of the groups, or begins a new one; gives the groups' height. */
function insertInto<E>(
  groups: Group<E>[],
  item: Interval<E>,
  depth: number,
  threshold: number,
): number {
  const group = groups[groups.length - 1];
  if (!group || item.start >= group.end) {
    groups.push(newGroup(item, depth));
    return 0;
  }
  group.end = Math.max(group.end, item.end);
  if (item.start - group.start < threshold) {
    group.items.push(item);
  } else {
    const height = insertInto(group.groups, item, depth + 1, threshold) + 1;
    group.height = Math.max(group.height, height);
  }
  return group.height;
}

function placeGroup<E>(group: Group<E>, rowDuration: number): TimeGridItem<E>[] {
  const columns = fillColumns(group.items);
  const over = group.groups[0]?.items ?? [];
  group.items.forEach((item, position) => {
    const { placed } = item;
    const isFree = (column: Interval<E>[]) => !column.some((other) => overlap(item, other));
    const next = columns.findIndex((column, i) => i > placed.column && !isFree(column));
    placed.spanColumns = (next < 0 ? columns.length : next) - placed.column;
    placed.columnsTotal = columns.length;
    placed.groupDepth = group.depth;
    placed.groupHeight = group.height;
    // The nested items spread over the group's width: the one about above this item covers it.
    const cover = over[Math.floor((position * over.length) / group.items.length)];
    const freeRows = cover && Math.floor((cover.start - item.start) / rowDuration);
    placed.nonOverlapRows = Math.min(placed.spanRows, freeRows ?? placed.spanRows);
  });
  return [
    ...group.items.map(({ placed }) => placed),
    ...group.groups.flatMap((nested) => placeGroup(nested, rowDuration)),
  ];
}

/** Each item takes the first column in which nothing overlaps it. */
function fillColumns<E>(items: Interval<E>[]): Interval<E>[][] {
  const columns: Interval<E>[][] = [];
  for (const item of items) {
    const free = columns.findIndex((column) => !column.some((other) => overlap(item, other)));
    item.placed.column = free < 0 ? columns.length : free;
    if (free < 0) {
      columns.push([item]);
    } else {
      columns[free]?.push(item);
    }
  }
  return columns;
}

function overlap<E>(a: Interval<E>, b: Interval<E>): boolean {
  return a.start < b.end && b.start < a.end;
}
