/*
 * Checks what the selectors make of a state that the real reducer has built from a small set of
 * lists and items. The clock and the grid setting can be varied, as lateness depends on the one
 * and the grids on the other.
 */
import { beforeEach, expect, it } from "vitest";
import { parse, setDateConfig } from "../dates/dates.ts";
import { SettingsRecord } from "../settings/SettingsRecord.ts";
import { todoActions } from "./actions.ts";
import { todoReducer } from "./reducer.ts";
import * as todos from "./selectors.ts";

beforeEach(() => setDateConfig({ weekStartDay: 1, timezoneOffset: -180 }));

/**
 * Against 5 March, two items are late, one is due that very day, and one is overdue but completed,
 * so it must not count as late. The unnamed draft list is added last.
 */
function makeState({ today = "2020-03-05", showTodosInGrid = true } = {}) {
  const items = [
    { type: "todo-list", id: 1, creationTs: 10 },
    { type: "todo-list", id: 2, creationTs: 20 },
    { uuid: "late", listId: 1, position: 2, dueDate: "2020-03-04", title: "b" },
    { uuid: "later", listId: 1, position: 1, dueDate: "2020-03-02", title: "A" },
    { uuid: "today", listId: 2, position: 1, dueDate: "2020-03-05", title: "a" },
    { uuid: "done", listId: 2, position: 0, dueDate: "2020-03-01", completed: true },
  ] as const;
  const loaded = todoReducer(undefined, todoActions.loadSidebarTodosSuccess({ items }));
  return {
    todo: todoReducer(loaded, todoActions.createDraftList()),
    datetime: { date: parse(today), time: parse(today) },
    settings: new SettingsRecord({ showTodosInGrid }),
  };
}
const getIds = (lists: readonly { id: unknown }[]) => lists.map(({ id }) => id);
const getUuids = (items: readonly { uuid: string }[]) => items.map(({ uuid }) => uuid);

it("sorts lists into their tabs", () => {
  const state = makeState();
  // The draft comes first although it has no creation time; the others follow from new to old, 20
  // before 10.
  expect(getIds(todos.getSortedTodoLists(state))).toEqual(["draft", 2, 1]);
  expect(getIds(todos.getCompletedTodoLists(state))).toEqual([2]);
  expect(getIds(todos.getExpiredTodoLists(state))).toEqual([1]);
  // An item isn't late on the day it is due, so list 2 joins only on the next day.
  expect(getIds(todos.getExpiredTodoLists(makeState({ today: "2020-03-06" })))).toEqual([2, 1]);
});

it("sorts the items of each tab", () => {
  const state = makeState();
  expect(getUuids(todos.getUncompletedItems(state, 1))).toEqual(["later", "late"]);
  // The order here follows the due dates, 2 March before 4 March, which agrees with the places.
  expect(getUuids(todos.getExpiredItems(state, 1))).toEqual(["later", "late"]);
  expect(getUuids(todos.getCompletedItems(state, 2))).toEqual(["done"]);
  expect(getUuids(todos.getExpiredItems(state, 2))).toEqual([]);
  expect(todos.getItemsCount(state, 2)).toBe(2);
  expect(todos.getUncompletedItems(state, 9)).toEqual([]);
});

it("gives the grids a range of days, unless they show no to-dos", () => {
  const [start, end] = [parse("2020-03-04"), parse("2020-03-05")];
  const state = makeState();
  const found = todos.getTodosInRange(state, start, end);
  // Both ends of the range count, and 2 March lies outside. Sorting by title puts "a" before "b",
  // against the order of the days.
  expect(getUuids(todos.sortUncompletedByTitle(found))).toEqual(["today", "late"]);
  expect(getUuids(todos.getTodosOfDay(state, end))).toEqual(["today"]);
  // The list is remembered by the day's bucket, so a new state object around the same items yields
  // the same array.
  expect(todos.getTodosOfDay(state, end)).toBe(todos.getTodosOfDay({ ...state }, end));
  const hidden = makeState({ showTodosInGrid: false });
  expect([
    ...todos.getTodosInRange(hidden, start, end),
    ...todos.getTodosOfDay(hidden, end),
  ]).toEqual([]);
});
