import { compareEvents, type GridItem, type GridItemEvent, meetsRange } from "./GridItem.ts";

/** Dates are read at one fixed offset: each day has 24 hours. */
const DAY = 24 * 60 * 60 * 1000;

interface Content<E> {
  events?: Iterable<E>;
  /** Each due within the day that begins at `start`. */
  todos?: Iterable<{ start: number | null }>;
}

interface Options {
  /** Lines that fit; no limit by default. */
  rowsLimit?: number;
  /** Keeps the last line for the counters of hidden items. */
  clearLastRow?: boolean;
}

/**
 * Lays bars over the day columns of a range that begins and ends at midnight. What doesn't fit
 * into the lines is counted in its days.
 */
export function layoutDateGridItems<E extends GridItemEvent>(
  rangeStart: number,
  rangeEnd: number,
  { events = [], todos = [] }: Content<E>,
  { rowsLimit = Number.POSITIVE_INFINITY, clearLastRow = false }: Options = {},
): GridItem<E>[] {
  const todoGroups = groupTodos(rangeStart, rangeEnd, todos);
  const bars = placeColumns(rangeStart, rangeEnd, events).sort(compareBars);
  const rows = new RowTable(Math.round((rangeEnd - rangeStart) / DAY));
  if (todoGroups.length > 0) {
    // One line across all days, so that the events below it line up.
    rows.takeEverywhere(0);
  }
  const previews: EventBar<E>[] = [];
  const rowByUuid = new Map<string, number>();
  for (const bar of bars) {
    if (bar.item.isPreview) {
      previews.push(bar);
    } else {
      bar.row = rows.take(bar.column, bar.spanColumns);
      rowByUuid.set(bar.item.uuid, bar.row);
    }
  }
  for (const preview of previews) {
    preview.row = rowByUuid.get(preview.item.previewOriginalUuid ?? "") ?? 0;
  }
  const items: GridItem<E>[] = [...todoGroups, ...bars];
  return rowsLimit === Number.POSITIVE_INFINITY
    ? items
    : foldItems(items, rows, rangeStart, rowsLimit, clearLastRow);
}

type EventBar<E> = Extract<GridItem<E>, { kind: "event" }>;
type TodosBar = Extract<GridItem<never>, { kind: "todos" }>;
type MoreBar = Extract<GridItem<never>, { kind: "more" }>;

function groupTodos(
  rangeStart: number,
  rangeEnd: number,
  todos: Iterable<{ start: number | null }>,
): TodosBar[] {
  const groups = new Map<number, TodosBar>();
  for (const { start } of todos) {
    if (start === null || start < rangeStart || start >= rangeEnd) {
      continue;
    }
    const column = Math.floor((start - rangeStart) / DAY);
    const group = groups.get(column);
    if (group) {
      group.item.count++;
    } else {
      const item = { dueDate: rangeStart + column * DAY, count: 1 };
      groups.set(column, { kind: "todos", item, column, spanColumns: 1, row: 0 });
    }
  }
  return [...groups.values()].sort((a, b) => a.column - b.column);
}

function placeColumns<E extends GridItemEvent>(
  rangeStart: number,
  rangeEnd: number,
  events: Iterable<E>,
): EventBar<E>[] {
  const bars: EventBar<E>[] = [];
  for (const item of events) {
    if (!meetsRange(item, rangeStart, rangeEnd)) {
      continue;
    }
    const column = Math.floor((Math.max(item.start, rangeStart) - rangeStart) / DAY);
    const limit = Math.ceil((Math.min(item.end, rangeEnd) - rangeStart) / DAY);
    bars.push({ kind: "event", item, column, spanColumns: Math.max(1, limit - column), row: 0 });
  }
  return bars;
}

function compareBars<E extends GridItemEvent>(a: EventBar<E>, b: EventBar<E>): number {
  return (
    a.column - b.column ||
    b.spanColumns - a.spanColumns ||
    a.item.start - b.item.start ||
    b.item.end - a.item.end ||
    compareEvents(a.item, b.item)
  );
}

/** The lines taken in each day column. */
class RowTable {
  private readonly columns: Set<number>[];

  constructor(columnsCount: number) {
    this.columns = Array.from({ length: columnsCount }, () => new Set());
  }

  takeEverywhere(row: number): void {
    for (const column of this.columns) {
      column.add(row);
    }
  }

  /** Bars come by column, so a line that is free in the first day is free in all. */
  take(first: number, span: number): number {
    let row = 0;
    while (this.columns[first]?.has(row)) {
      row++;
    }
    for (const column of this.columns.slice(first, first + span)) {
      column.add(row);
    }
    return row;
  }

  isFuller(first: number, span: number, limit: number): boolean {
    return this.columns.slice(first, first + span).some((rows) => Math.max(-1, ...rows) >= limit);
  }
}

function foldItems<E extends GridItemEvent>(
  items: GridItem<E>[],
  rows: RowTable,
  rangeStart: number,
  rowsLimit: number,
  clearLastRow: boolean,
): GridItem<E>[] {
  const lastRow = rowsLimit - 1;
  const counters = new Map<number, MoreBar>();
  const shown: GridItem<E>[] = [];
  for (const item of items) {
    if (item.kind === "event" && item.item.isPreview) {
      // What one is dragging stays in sight, also over a busy day.
      if (rowsLimit > 0) {
        shown.push({ ...item, row: Math.min(item.row, lastRow) });
      }
      continue;
    }
    const needsCounter = clearLastRow || rows.isFuller(item.column, item.spanColumns, rowsLimit);
    if (item.row < (needsCounter ? lastRow : rowsLimit)) {
      shown.push(item);
      continue;
    }
    for (let column = item.column; column < item.column + item.spanColumns; column++) {
      const counter = counters.get(column);
      if (counter) {
        counter.item.count++;
      } else {
        const more = { date: rangeStart + column * DAY, count: 1 };
        const bar: MoreBar = { kind: "more", item: more, column, spanColumns: 1, row: lastRow };
        counters.set(column, bar);
        shown.push(bar);
      }
    }
  }
  return shown;
}
