/*
 * Drives the to-do reducer with real actions and reads the outcome through short texts such as
 * "A1", which hold an item's id, place and state. The helpers build a loaded state, run further
 * actions on it and print list 1 in the order of its places. The cases cover where items land, how
 * the list and day indexes stay in step, and what the sidebar remembers of its loads.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { parse, setDateConfig, setWeekStart } from "../dates/dates.ts";
import { rehydrated } from "../persistence/rehydrated.ts";
import { settingsActions } from "../settings/actions.ts";
import { getDayBucket, getWeekBucket } from "../time/TimeIndex.ts";
import { todoActions } from "./actions.ts";
import { todoReducer } from "./reducer.ts";
import { initialTodoState, type TodoState } from "./state.ts";
import type { TodoItemData } from "./TodoItemRecord.ts";

type Action = Parameters<typeof todoReducer>[1];

/**
 * Applies the actions from left to right; without a state it starts from the initial one.
 */
const run = (state: TodoState | undefined, ...actions: Action[]): TodoState =>
  actions.reduce<TodoState>(todoReducer, state ?? initialTodoState);

/** "A1" is an open item at place 1, "B2+" a completed one. */
const toItem = (text: string): TodoItemData => ({
  uuid: text.slice(0, 1),
  listId: 1,
  position: Number(text.slice(1, 2)),
  completed: text.endsWith("+"),
});
const load = (...items: string[]) =>
  run(undefined, todoActions.loadTodosSuccess(items.map(toItem)));
/**
 * Reads list 1 under its text key and joins id and place without a gap: "draft-16" is the item
 * "draft-1" at place 6.
 */
const getItems = ({ items }: TodoState) =>
  [...(items.byListId.get("1")?.values() ?? [])]
    .sort((one, other) => (one.position ?? 0) - (other.position ?? 0))
    .map(({ uuid, position, completed }) => `${uuid}${position}${completed ? "+" : ""}`);
const findDay = ({ items }: TodoState, day: string) => [
  ...getDayBucket(items.byTime, parse(day)).keys(),
];

// The date settings are shared by the whole module and the last test changes the start of the
// week, so each test sets them afresh.
beforeEach(() => setDateConfig({ weekStartDay: 1, timezoneOffset: -180 }));

describe("a new item", () => {
  // Its place 99 must never show up in the results, since the reducer sets the place itself.
  const create = todoActions.createItemSuccess({ uuid: "N", listId: 1, position: 99 }, "draft-1");

  it("stands behind the open ones, and the first one at 1", () => {
    // Only open items count: the highest open place is 5, so the draft gets 6 although a completed
    // item stands at 8. In an empty list the highest counts as 0, which gives 1.
    expect(getItems(run(load("A1", "B5", "C8+"), todoActions.createDraftItem(1)))).toEqual([
      "A1",
      "B5",
      "draft-16",
      "C8+",
    ]);
    expect(getItems(run(undefined, todoActions.createDraftItem(1)))).toEqual(["draft-11"]);
  });

  it("takes the place of its draft", () => {
    expect(getItems(run(load("A1", "B5"), todoActions.createDraftItem(1), create))).toEqual([
      "A1",
      "B5",
      "N6",
    ]);
  });

  // Without a draft to take over from, the item gets the next open place: 1 + 1 = 2.
  it("is there, too, when its draft was closed while it was saved", () => {
    expect(getItems(run(load("A1"), create))).toEqual(["A1", "N2"]);
  });
});

describe("a change", () => {
  const edit = (params: Partial<TodoItemData>, itemId = "A") =>
    todoActions.updateItemSuccess({ itemId, listId: 1, params });

  // Ticking A looks at the completed places 3 and 7 and gives 8. Reopening it looks at B alone,
  // the only open item, and gives 5 + 1 = 6. A position sent along wins over both.
  it("puts what is done behind all that is, and back behind the open ones", () => {
    const done = run(load("A2", "B5", "C3+", "D7+"), edit({ completed: true }));
    expect(getItems(done)).toEqual(["C3+", "B5", "D7+", "A8+"]);
    expect(getItems(run(done, edit({ completed: false })))).toEqual(["C3+", "B5", "A6", "D7+"]);
    expect(getItems(run(done, edit({ completed: false, position: 2 })))[0]).toBe("A2");
  });

  it("moves an item to its new day, and out of all without one", () => {
    const due = run(load("A1"), edit({ dueDate: "2020-03-05" }));
    expect(findDay(due, "2020-03-05")).toEqual(["A"]);
    const later = run(due, edit({ dueDate: "2020-03-06" }));
    expect([findDay(later, "2020-03-05"), findDay(later, "2020-03-06")]).toEqual([[], ["A"]]);
    // The size of the whole index is checked, so emptied days, weeks and months must not stay
    // behind either.
    expect(run(later, edit({ dueDate: null })).items.byTime.size).toBe(0);
  });

  it("of an item that is gone does nothing", () => {
    const state = load("A1");
    // The very same object has to come back, not just an equal one.
    expect(run(state, edit({ title: "x" }, "Z"))).toBe(state);
  });
});

// The moved item ends at the index that the target had before. Places are then counted anew from
// 0, so the gaps of 1, 2, 5, 9 are gone.
it.each([
  ["A", "C", ["B0", "C1", "A2", "D3"]],
  ["D", "B", ["A0", "D1", "B2", "C3"]],
])("moves %s to the place of %s", (itemId1, itemId2, expected) => {
  const state = load("A1", "B2", "C5", "D9");
  expect(getItems(run(state, todoActions.swapItems({ itemId1, itemId2, listId: 1 })))).toEqual(
    expected,
  );
});

it("deletes a list with its items, from their days, too", () => {
  // A has a due date and belongs to the list that goes; B belongs to list 2 and has none. So B
  // alone remains and the index of days must be empty.
  const state = run(
    undefined,
    todoActions.loadSidebarTodosSuccess({
      items: [
        { type: "todo-list", id: 1, title: "Home" },
        { ...toItem("A1"), dueDate: "2020-03-05" },
        { ...toItem("B1"), listId: 2 },
      ],
    }),
  );
  const { lists, items } = run(state, todoActions.deleteListSuccess(1));
  expect(lists.size).toBe(0);
  expect([...items.byUuid.keys()]).toEqual(["B"]);
  expect(items.byTime.size).toBe(0);
});

// An answer counts only for its own tab: the "expired" key that comes with the planned page is
// ignored. The completed page brings no key, which means that this tab has no further page.
it("keeps the next pages of the other tabs", () => {
  const state = run(
    undefined,
    todoActions.loadSidebarTodosSuccess({
      items: [],
      nextKeys: { planned: "p1", expired: "e1", completed: "c1" },
    }),
    todoActions.loadMoreSidebarTodosSuccess({
      todosType: "planned",
      data: { items: [], nextKeys: { planned: "p2", expired: "other" } },
    }),
    todoActions.loadMoreSidebarTodosSuccess({ todosType: "completed", data: { items: [] } }),
  );
  expect(state.sidebar.nextKeys).toEqual({ planned: "p2", expired: "e1" });
});

// The empty `nextKeys` matters: it marks the lists as requested, and a later failure then shows no
// error.
it("shows what one load has brought although another one fails", () => {
  const { loadSidebarTodosStart: start, loadSidebarTodosFailure: fail } = todoActions;
  const answer = todoActions.loadSidebarTodosSuccess({ items: [toItem("A1")], nextKeys: {} });
  expect(run(undefined, start(), start(), answer, fail()).sidebar.isError).toBe(false);
  expect(run(undefined, start(), start(), fail()).sidebar.isError).toBe(true);
});

it("files items anew when weeks begin on another day, also those that come from storage", () => {
  // This day is a Sunday: the last day of a week that begins on Monday, but the first of one that
  // begins on Sunday. Its item must therefore change weeks.
  const sunday = parse("2020-03-01");
  const state = run(
    load(),
    todoActions.loadTodosSuccess([{ ...toItem("A1"), dueDate: "2020-03-01" }]),
  );
  // Has to come before the reducer runs, which refiles the items without handing on the new start
  // of the week.
  setWeekStart(0);
  const [newSettings, oldSettings] = [{ weekStartDay: 0 }, { weekStartDay: 1 }];
  for (const next of [
    run(state, settingsActions.updateSettingsSuccess({ newSettings, oldSettings })),
    run(undefined, rehydrated({ todo: state })),
  ]) {
    expect(getWeekBucket(next.items.byTime, sunday).size).toBe(1);
    expect(next.sidebar).toBe(initialTodoState.sidebar);
  }
});
