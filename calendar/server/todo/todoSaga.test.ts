/*
 * Plays the user's changes to to-dos against a sample server that can delay, refuse or cut off its
 * answers. The tests check that the store shows a change at once, returns to the server's data
 * when it is refused, and isn't overwritten by an answer asked for earlier. Each starts with
 * `open`, which has loaded the sidebar once. Disturbances of the same request are used up one by
 * one, in the order they were set.
 */
import { expect, it, vi } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { parse } from "../../core/dates/dates.ts";
import { PersistOptions } from "../../core/persistence/PersistOptions.ts";
import { appStatusActions } from "../../core/status/actions.ts";
import { type TodoItemParams, type TodosType, todoActions } from "../../core/todo/actions.ts";
import { getUncompletedItems } from "../../core/todo/selectors.ts";
import { todoSaga } from "./todoSaga.ts";

async function open() {
  const opened = await openStore("/week", [todoSaga]);
  const { dispatch, getState, server, getTypes } = opened;
  const [list] = server.calendar.todoLists;
  const listId = Number(list?.id);
  await new Promise<void>((resolve) => dispatch(todoActions.loadSidebarTodos({}, resolve)));
  return {
    ...opened,
    list: list ?? { title: "" },
    listId,
    // Only open to-dos of the first list, drafts included. Read anew at each call, so a test can
    // compare before and after.
    getItems: () => getUncompletedItems(getState(), listId),
    getItem: (uuid: string) => getState().todo.items.byUuid.get(uuid),
    getNotices: () => getState().notifications.map(({ message }) => message),
    /** Resolves when so many requests of the model are answered. */
    until: (type: string, count = 1) =>
      vi.waitFor(() => expect(getTypes().filter((each) => each === type)).toHaveLength(count)),
  };
}

it("asks for the to-dos of a range up to the day after its last one", async () => {
  const { dispatch, getSent, actions, until } = await open();
  const due = { dueFrom: parse("2026-06-08"), dueTo: parse("2026-06-14") };
  dispatch(todoActions.loadTodos(due));
  await until("Todo/LOAD_TODOS_DONE");
  // The last day, June 14, is sent as June 15: the server's range ends before `dueTo`, so the day
  // itself would be lost otherwise.
  expect(getSent("get-uncompleted-todo-items")).toEqual([
    { dueFrom: "2026-06-08", dueTo: "2026-06-15" },
  ]);
  // The store is told the range as it was asked for, without the added day.
  expect(actions[actions.length - 1]).toMatchObject({ payload: due });
});

it("loads one page of a tab at a time, and none without a network", async () => {
  const { dispatch, getState, getSent, server } = await open();
  const { nextKeys } = getState().todo.sidebar;
  const [todosType = "planned"] = Object.keys(nextKeys) as TodosType[];
  const nextKey = String(nextKeys[todosType]);
  const loadMore = () =>
    new Promise((resolve) =>
      dispatch(todoActions.loadMoreSidebarTodos({ todosType, nextKey, resolve })),
    );
  expect(await loadMore()).toBe(false);
  // The first request is the one from `open`. The second carries the key of its tab, such as
  // `next-planned`, and so continues only that tab.
  expect(getSent("get-todo-sidebar")).toEqual([
    { count: 20 },
    { count: 20, [`next-${todosType}`]: nextKey },
  ]);

  server.disturb("get-todo-sidebar", { error: { name: "down" } });
  // A failed page must resolve, too, and clear the loading flag; otherwise the tab would seem to
  // load for ever.
  expect(await loadMore()).toBe(false);
  expect(getState().todo.sidebar.isLoadingMore).toBe(false);

  dispatch(appStatusActions.changeNetworkStatus({ offline: true }));
  // The getter is replaced for this one call only and restored before the expectations that
  // follow, as the other tests share the class.
  const keepsData = vi.spyOn(PersistOptions, "allowPersistData", "get").mockReturnValue(true);
  expect(await loadMore()).toBe(false);
  keepsData.mockRestore();
  expect(getState().todo.sidebar.isLoadingMore).toBe(false);
  // Three in all: the load from `open`, the page that came and the one that failed. The attempt
  // without a network sent nothing.
  expect(getSent("get-todo-sidebar")).toHaveLength(3);
});

it("sends the edits of one item in their order, and goes back to what the server has", async () => {
  const { dispatch, getItems, getItem, getSent, server, until } = await open();
  const [{ uuid: itemId, listId } = { uuid: "", listId: 0 }] = getItems();
  // Passes the opposite of the new value as the old one, together with the present position, as
  // these are what an edit may have to return to.
  const tick = (completed: boolean) => {
    const oldParams: TodoItemParams = {
      completed: !completed,
      position: getItem(itemId)?.position ?? null,
    };
    dispatch(todoActions.updateItem({ itemId, listId, oldParams, newParams: { completed } }));
  };
  // Only the first edit is held up, which gives the second a chance to overtake it. The server
  // must still end with the second one's value.
  server.disturb("do-update-todo-item", { wait: 30 });
  tick(true);
  tick(false);
  // Read right after the dispatch: the store shows the last edit without waiting for any answer.
  expect(getItem(itemId)?.completed).toBe(false);
  await vi.waitFor(() => expect(getSent("do-update-todo-item")).toHaveLength(2));
  await vi.waitFor(() =>
    expect(server.calendar.todos.find(({ uuid }) => uuid === itemId)?.completed).toBe(false),
  );

  const place = getItem(itemId)?.position;
  server.disturb("do-update-todo-item", { error: { name: "down" }, wait: 30 });
  server.disturb("do-update-todo-item", { error: { name: "down" } });
  tick(true);
  tick(false);
  await until("Todo/UPDATE_ITEM_FAILURE", 2);
  // Going back one step wouldn't do: the second edit went from true to false, so its old value is
  // true, which the server never accepted. After both refusals the item must be open again and in
  // its old place.
  expect(getItem(itemId)).toMatchObject({ completed: false, position: place });
});

it("keeps what was typed when the server refuses it", async () => {
  const { dispatch, getItem, getState, getNotices, listId, server, until } = await open();
  server.disturb("do-create-todo-item", { error: { name: "down" } });
  dispatch(todoActions.createDraftItem(listId));
  // The typed draft is saved under an id of its own, which leaves `draft-` with the list's id to
  // the next, empty one.
  const itemId = `draft-${listId}-1`;
  dispatch(todoActions.createItem({ listId, itemId, params: { title: "Milk" }, enter: true }));
  // The next one is there before the answer.
  expect(getItem(`draft-${listId}`)?.title).toBe("");
  expect(getItem(itemId)).toMatchObject({ title: "Milk", isSaving: true });
  // A refused creation is reported as a failed update: the item stays a draft with its text, and
  // only `isSaving` is taken back.
  await until("Todo/UPDATE_ITEM_FAILURE");
  expect(getItem(itemId)).toMatchObject({ title: "Milk", isSaving: false });

  server.disturb("do-create-todo-list", { error: { name: "down" } });
  dispatch(todoActions.createDraftList());
  dispatch(todoActions.createList("draft-1", { title: "Garden" }));
  await until("Todo/UPDATE_LIST_FAILURE");
  expect(getState().todo.lists.get("draft-1")?.title).toBe("Garden");
  // One notice for the to-do and one for the list.
  await vi.waitFor(() => expect(getNotices()).toHaveLength(2));
});

it("opens the next draft only where the last one was saved", async () => {
  const { dispatch, getTypes, listId, server, until } = await open();
  const otherId = Number(server.calendar.todoLists[1]?.id);
  // Counts the actions that open a draft, not the drafts in the store, which may be replaced or
  // saved meanwhile.
  const countDrafts = () => getTypes().filter((type) => type === "Todo/CREATE_DRAFT_ITEM").length;
  dispatch(todoActions.createDraftItem(listId));
  dispatch(todoActions.postpointDraftItemCreation(listId));
  dispatch(
    todoActions.createItem({ listId: otherId, itemId: "draft-0", params: { title: "Elsewhere" } }),
  );
  await until("Todo/CREATE_ITEM_SUCCESS");
  // Still the one opened by hand above: a to-do saved in another list doesn't release the draft
  // that waits for this list.
  expect(countDrafts()).toBe(1);
  const itemId = `draft-${listId}`;
  dispatch(todoActions.createItem({ listId, itemId, params: { title: "Milk" } }));
  await until("Todo/CREATE_ITEM_SUCCESS", 2);
  // Now a to-do of the same list was saved, and the postponed draft follows.
  expect(countDrafts()).toBe(2);

  dispatch(todoActions.postpointDraftItemCreation(listId));
  dispatch(todoActions.deleteDraftItem(listId, itemId));
  dispatch(todoActions.createItem({ listId, itemId, params: { title: "Bread" }, enter: true }));
  await until("Todo/CREATE_ITEM_SUCCESS", 3);
  // The count goes from two to three: the draft is postponed, the present one deleted and the next
  // to-do saved with `enter`, and one new draft comes of it.
  await vi.waitFor(() => expect(countDrafts()).toBe(3));
});

it("tells the server the new order of what it knows, and gives up what it refuses", async () => {
  const { dispatch, getItems, getSent, getNotices, listId, server } = await open();
  // The server doesn't know this draft. It takes part in the order on the screen but must not
  // appear in the request.
  dispatch(todoActions.createDraftItem(listId));
  const [first, second] = getItems();
  dispatch(
    todoActions.swapItems({ itemId1: first?.uuid ?? "", itemId2: second?.uuid ?? "", listId }),
  );
  const getOrder = () => getItems().map(({ uuid }) => uuid);
  dispatch(todoActions.reorderItems(listId, getOrder()));
  await vi.waitFor(() => expect(getSent("do-reorder-todo-items")).toHaveLength(1));
  const saved = getItems().filter((item) => !item.isDraft());
  expect(saved[0]?.uuid).toBe(second?.uuid);
  // Ids and positions are two strings in the same order, built from the saved to-dos only.
  expect(getSent("do-reorder-todo-items")).toEqual([
    {
      "list-id": listId,
      "todo-ids": saved.map(({ uuid }) => uuid).join(),
      positions: saved.map(({ position }) => position).join(),
    },
  ]);

  const savedOrder = getOrder();
  // Both orders are refused, and the first refusal is held up so that the second change is made
  // before it comes.
  for (const wait of [30, 0]) {
    server.disturb("do-reorder-todo-items", { error: { name: "down" }, wait });
    const oldOrder = getOrder();
    // The first round swaps the first two entries, the second round the next two. A, B, C becomes
    // B, A, C and then B, C, A.
    const [itemId1 = "", itemId2 = ""] = wait ? oldOrder : oldOrder.slice(1);
    dispatch(todoActions.swapItems({ itemId1, itemId2, listId }));
    dispatch(todoActions.reorderItems(listId, oldOrder));
  }
  await vi.waitFor(() => expect(getNotices()).toHaveLength(2));
  // The second round's own old order is B, A, C, which already holds the refused first swap. The
  // list must go back further, to A, B, C.
  expect(getOrder()).toEqual(savedOrder);
});

it("lets no answer undo what was changed since it was asked for", async () => {
  const { dispatch, getItem, getItems, getState, list, listId, server, until } = await open();
  const [, otherList] = server.calendar.todoLists;
  const otherId = Number(otherList?.id);
  const [ticked, deleted] = getItems().map(({ uuid }) => uuid);
  // Holds the sidebar's answer until the last of the changes below is done, so it arrives after
  // them although it was asked for before.
  server.disturb("get-todo-sidebar", { heldBy: until("Todo/DELETE_LIST_SUCCESS") });
  const loaded = new Promise<void>((resolve) =>
    dispatch(todoActions.loadSidebarTodos({}, resolve)),
  );
  const change = { oldParams: { completed: false }, newParams: { completed: true } };
  dispatch(todoActions.updateItem({ itemId: String(ticked), listId, ...change }));
  dispatch(todoActions.deleteItem(String(deleted), listId));
  const name = { oldParams: { title: list.title }, newParams: { title: "Renamed" } };
  dispatch(todoActions.updateList({ id: listId, ...name }));
  dispatch(todoActions.deleteList(otherId));
  await loaded;
  // `Changes` tells such entries apart by its counter: a load that starts to watch at moment 0
  // doesn't take an entry whose change ended at moment 1, nor one whose change is still running.
  expect(getItem(String(ticked))?.completed).toBe(true);
  expect(getItem(String(deleted))).toBe(undefined);
  const { lists, items } = getState().todo;
  expect(lists.get(String(listId))?.title).toBe("Renamed");
  // The to-dos of a deleted list must go as well, or the late answer would bring them back without
  // their list.
  expect([lists.has(String(otherId)), items.byListId.has(String(otherId))]).toEqual([false, false]);
});

it("keeps the second of two quick changes from an answer that comes between them", async () => {
  const { dispatch, getItem, getItems, getSent, listId, server } = await open();
  const [{ uuid: itemId, title } = { uuid: "", title: "" }] = getItems();
  // An empty disturbance uses up the first turn, so that the delay below falls on the second
  // request.
  server.disturb("do-update-todo-item", {});
  server.disturb("do-update-todo-item", { wait: 50 });
  for (const newTitle of ["Milk", "Bread"]) {
    const change = { oldParams: { title }, newParams: { title: newTitle } };
    dispatch(todoActions.updateItem({ itemId, listId, ...change }));
  }
  // Edits of one item go out one after the other, so a second request means that the first is
  // answered. The load below is therefore asked for between the two answers.
  await vi.waitFor(() => expect(getSent("do-update-todo-item")).toHaveLength(2));
  await new Promise<void>((resolve) => dispatch(todoActions.loadSidebarTodos({}, resolve)));
  // This is why `Changes` counts what is running: after the first answer the count falls from two
  // to one, not to zero, and the item stays protected.
  expect(getItem(itemId)?.title).toBe("Bread");
});

it("counts a list as deleted whose deletion was done, and only the answer lost", async () => {
  const { dispatch, getNotices, getState, listId, server, until } = await open();
  // The server carries out the deletion, but its answer never arrives. The user must see the list
  // go, without a notice of failure.
  server.disturb("do-delete-todo-list", { isCut: true });
  dispatch(todoActions.deleteList(listId));
  await until("Todo/DELETE_LIST_SUCCESS");
  expect(getState().todo.lists.has(String(listId))).toBe(false);
  expect(getNotices()).toEqual([]);
});

it("forgets what others have deleted, and nothing else that an answer doesn't name", async () => {
  const { dispatch, getItem, getItems, getState, listId, server, until } = await open();
  const { calendar } = server;
  const load = () =>
    new Promise<void>((resolve) => dispatch(todoActions.loadSidebarTodos({}, resolve)));
  const nextKey = String(getState().todo.sidebar.nextKeys.planned);
  // Brings in to-dos from a further page, which the first page doesn't name when it is loaded
  // again.
  await new Promise((resolve) =>
    dispatch(todoActions.loadMoreSidebarTodos({ todosType: "planned", nextKey, resolve })),
  );
  const ids = [...getState().todo.items.byUuid.keys()];
  await load();
  // Nothing may go yet: `getGone` returns an empty result for a page that still has a key for
  // planned or expired to-dos, since the missing ones may lie further on.
  expect(ids.filter((id) => !getItem(id))).toEqual([]);

  const deletedList = calendar.todoLists.pop();
  const [deleted, ...others] = calendar.todos.filter((item) => item.listId !== deletedList?.id);
  const completed = others.filter((item) => item.completed);
  // Four copies of each completed to-do, put in front, make the completed tab too long for one
  // page, while the open to-dos still fit.
  const newer = ["a", "b", "c", "d"].flatMap((copy) =>
    completed.map((item) => ({ ...item, uuid: `${item.uuid}-${copy}` })),
  );
  calendar.todos = [...newer, ...others];
  const [{ uuid: itemId } = { uuid: "" }] = completed;
  const change = { oldParams: { completed: true }, newParams: { completed: false } };
  server.disturb("do-update-todo-item", { wait: 30 });
  // Opens a completed to-do again while the load is under way. The answer may not name it, but as
  // the user has changed it since, it must not count as deleted.
  dispatch(todoActions.updateItem({ itemId, listId, ...change }));
  // The new to-do is saved before this answer arrives, though it wasn't in the store when the page
  // was asked for. It must stay, too.
  server.disturb("get-todo-sidebar", { heldBy: until("Todo/CREATE_ITEM_SUCCESS") });
  const loaded = load();
  dispatch(todoActions.createItem({ listId, itemId: "draft-0", params: { title: "Milk" } }));
  await loaded;
  // With neither a planned nor an expired key the page holds all open to-dos, so `getGone` may now
  // draw conclusions from what is absent.
  expect(getState().todo.sidebar.nextKeys).toEqual({ completed: "20" });
  // Exactly these are gone: the one deleted to-do and those of the deleted list, whose ids start
  // with that list's id. Completed ones stay, as they may be on the next page.
  expect(ids.filter((id) => !getItem(id))).toEqual(
    ids.filter((id) => id === deleted?.uuid || id.startsWith(`todo-${deletedList?.id}`)),
  );
  expect(getState().todo.lists.has(String(deletedList?.id))).toBe(false);
  expect(getItems().map(({ title }) => title)).toContain("Milk");

  // Lets the delayed edit reach the server before its to-dos are taken away below.
  await vi.waitFor(() =>
    expect(calendar.todos.find(({ uuid }) => uuid === itemId)?.completed).toBe(false),
  );
  // A list stays for what is being written in it.
  dispatch(todoActions.createDraftItem(listId));
  calendar.todoLists.splice(0);
  calendar.todos = [];
  await load();
  // The answer names nothing at all, so the other lists go. This one stays because `getGone` never
  // drops a draft, nor a list that holds one.
  expect([...getState().todo.lists.keys()]).toEqual([String(listId)]);
  expect(getItems().map(({ uuid }) => uuid)).toEqual([`draft-${listId}`]);
});

it("keeps a list that is named only by a to-do which the user has changed meanwhile", async () => {
  const { dispatch, getItem, getItems, getState, listId, server, until } = await open();
  const [{ uuid: itemId, title } = { uuid: "", title: "" }] = getItems();
  const { calendar } = server;
  calendar.todoLists.splice(0);
  // The list is no longer named by an entry of its own, just by the `listId` of this one to-do.
  calendar.todos = calendar.todos.filter(({ uuid }) => uuid === itemId);
  // The edit ends before the answer arrives, so the to-do's entry in it is out of date. Its list
  // must not be taken for deleted because of that.
  server.disturb("get-todo-sidebar", { heldBy: until("Todo/UPDATE_ITEM_SUCCESS") });
  const loaded = new Promise<void>((resolve) =>
    dispatch(todoActions.loadSidebarTodos({}, resolve)),
  );
  const change = { oldParams: { title }, newParams: { title: "Milk" } };
  dispatch(todoActions.updateItem({ itemId, listId, ...change }));
  await loaded;
  expect([...getState().todo.lists.keys()]).toEqual([String(listId)]);
  expect(getItem(itemId)?.title).toBe("Milk");
});

it("drops the draft that the server has kept though its answer was lost, and no other one", async () => {
  const { dispatch, getItems, listId, server, until } = await open();
  const { calendar } = server;
  // A completed "Bread" in the same list differs from the draft of that name in one field only.
  // `getKeptDrafts` compares list, title, due date and completion, so the two don't match.
  calendar.todos = calendar.todos
    .slice(0, 1)
    .map((item) => ({ ...item, listId, title: "Bread", dueDate: null, completed: true }));
  // "Milk" is stored and only its answer lost; "Bread" is refused. To the application both look
  // alike, as two failures.
  server.disturb("do-create-todo-item", { isCut: true });
  server.disturb("do-create-todo-item", { error: { name: "down" } });
  for (const title of ["Milk", "Bread"]) {
    dispatch(todoActions.createItem({ listId, itemId: `draft-${title}`, params: { title } }));
  }
  await until("Todo/UPDATE_ITEM_FAILURE", 2);
  await new Promise<void>((resolve) => dispatch(todoActions.loadSidebarTodos({}, resolve)));
  const shown = getItems().map((item) => [item.title, item.isDraft()]);
  expect(Object.fromEntries(shown)).toEqual({ Milk: false, Bread: true });
  // The object above has one key for each title, so a saved "Milk" beside its draft could pass
  // unseen there. The length rules that out.
  expect(shown).toHaveLength(2);
});
