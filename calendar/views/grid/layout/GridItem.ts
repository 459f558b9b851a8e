/** What the layouts read of an event record. */
export interface GridItemEvent {
  id: number | string | null;
  uuid: string;
  start: number;
  end: number;
  /** A drag preview: it takes no room of its own. */
  isPreview: boolean;
  previewOriginalUuid: string | null;
}

/** The to-do items due on one day. */
export interface TodoGroupItem {
  dueDate: number;
  count: number;
}

/** The items hidden on one day. */
export interface MoreItem {
  date: number;
  count: number;
}

interface DatePlace {
  /** First day column. */
  column: number;
  spanColumns: number;
  /** Line within the row of days. */
  row: number;
}

/** A bar laid over day columns. */
export type GridItem<E> = DatePlace &
  (
    | { kind: "event"; item: E }
    | { kind: "todos"; item: TodoGroupItem }
    | { kind: "more"; item: MoreItem }
  );

/** A box in the time rows of one day. */
export interface TimeGridItem<E> {
  item: E;
  row: number;
  spanRows: number;
  /** Column among the events that stand side by side. */
  column: number;
  spanColumns: number;
  columnsTotal: number;
  groupDepth: number;
  /** How deep groups are nested below this item's group. */
  groupHeight: number;
  /** Rows that no nested group covers. */
  nonOverlapRows: number;
}

/** Server ids count up and come first; drafts and previews have texts. */
export function compareEvents(a: GridItemEvent, b: GridItemEvent): number {
  const isNumberA = typeof a.id === "number";
  const isNumberB = typeof b.id === "number";
  if (isNumberA !== isNumberB) {
    return isNumberA ? -1 : 1;
  }
  const byId = isNumberA && isNumberB ? Number(a.id) - Number(b.id) : 0;
  return byId || (a.uuid < b.uuid ? -1 : Number(a.uuid > b.uuid));
}

/** Whether [start, end) meets the range; an item of no length counts as a point. */
export function meetsRange(
  { start, end }: { start: number; end: number },
  rangeStart: number,
  rangeEnd: number,
): boolean {
  return start === end
    ? start >= rangeStart && start < rangeEnd
    : start < end && end > rangeStart && start < rangeEnd;
}
