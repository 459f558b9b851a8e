import { sortBy } from "es-toolkit";
import { createSelector, weakMapMemoize } from "reselect";
import { getCurrentDate } from "../clock/selectors.ts";
import type { CalendarState } from "../store/state.ts";
import { type DayBucket, getDayBucket, selectInRange } from "../time/TimeIndex.ts";
import type { TodoListId } from "./actions.ts";
import { sortByPosition } from "./positions.ts";
import type { TodoItemRecord } from "./TodoItemRecord.ts";

type State = Pick<CalendarState, "todo">;
type DatedState = Pick<CalendarState, "todo" | "datetime">;
type GridState = Pick<CalendarState, "todo" | "settings">;

const NO_ITEMS: readonly TodoItemRecord[] = [];

const getLists = (state: State) => state.todo.lists;
const getItemsByList = (state: State) => state.todo.items.byListId;
const getItemsOfList = (state: State, listId: TodoListId) =>
  getItemsByList(state).get(String(listId));

/** Nothing is late before the clock runs. */
const getToday = (state: DatedState) => getCurrentDate(state) ?? 0;

/** The one that is being named, then the newest. */
export const getSortedTodoLists = createSelector([getLists], (lists) =>
  sortBy(
    [...lists.values()],
    [
      (list) => (list.isDraft() ? Number(list.isSaving) : 2),
      ({ creationTs }) => -(creationTs ?? 0),
    ],
  ),
);

export const getCompletedTodoLists = createSelector(
  [getSortedTodoLists, getItemsByList],
  (lists, items) =>
    lists.filter(({ id }) => items.get(String(id))?.some(({ completed }) => completed)),
);

export const getExpiredTodoLists = createSelector(
  [getSortedTodoLists, getItemsByList, getToday],
  (lists, items, today) =>
    lists.filter(({ id }) => items.get(String(id))?.some((item) => item.isExpired(today))),
);

/** In the order of their places, as the other two of completed and late items. */
export const getUncompletedItems = createSelector([getItemsOfList], (items) =>
  items ? sortByPosition(items.values()).filter(({ completed }) => !completed) : NO_ITEMS,
);

export const getCompletedItems = createSelector([getItemsOfList], (items) =>
  items ? sortByPosition(items.values()).filter(({ completed }) => completed) : NO_ITEMS,
);

/** The longest overdue first. */
export const getExpiredItems = createSelector(
  [getItemsOfList, (state: DatedState, _: TodoListId) => getToday(state)],
  (items, today) =>
    items
      ? sortBy(
          [...items.values()].filter((item) => item.isExpired(today)),
          ["start"],
        )
      : NO_ITEMS,
);

export const getItemsCount = (state: State, listId: TodoListId) =>
  getItemsOfList(state, listId)?.size ?? 0;

const toList = weakMapMemoize((bucket: DayBucket<TodoItemRecord>) => [...bucket.values()]);

/** What the grids show of a day; nothing while the user doesn't want to-dos in them. */
export const getTodosOfDay = (state: GridState, time: number): readonly TodoItemRecord[] =>
  state.settings.showTodosInGrid ? toList(getDayBucket(state.todo.items.byTime, time)) : NO_ITEMS;

/** The same for all days from one to the other. */
export const getTodosInRange = createSelector(
  [
    (state: GridState) => state.todo.items.byTime,
    (state: GridState) => state.settings.showTodosInGrid,
    (_: GridState, start: number) => start,
    (_: GridState, _start: number, end: number) => end,
  ],
  (index, isShown, start, end): readonly TodoItemRecord[] =>
    isShown ? [...selectInRange(index, start, end).values()] : NO_ITEMS,
);

/** Open items in the order of their titles, capitals first. */
export const sortUncompletedByTitle = (items: readonly TodoItemRecord[]): TodoItemRecord[] =>
  sortBy(
    items.filter(({ completed }) => !completed),
    ["title"],
  );
