/*
 * Keeps lists, items and the loading state of the sidebar. Items stand in three indexes, by uuid,
 * list and time, which are changed together through `replaceIndexed`, so no case may write to one
 * of them alone. Something new starts as a draft, is replaced by a record that is being saved, and
 * then by what the server returns. Changes to a title or an item are applied on the Success or
 * Failure action, while moving an item takes effect at once.
 */
import { Map as ImmutableMap } from "immutable";
import type { rehydrated } from "../persistence/rehydrated.ts";
import type { settingsActions } from "../settings/actions.ts";
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { replaceIndexed } from "../time/replaceIndexed.ts";
import { getTimePlaces } from "../time/TimeIndex.ts";
import { type TodoListId, type TodoPage, todoActions } from "./actions.ts";
import { getNextPosition, moveItem, orderItems } from "./positions.ts";
import { initialTodoState, type TodoItems, type TodoState } from "./state.ts";
import { type TodoItemData, TodoItemRecord } from "./TodoItemRecord.ts";
import { type TodoListFields, TodoListRecord } from "./TodoListRecord.ts";

type Actions =
  ActionOf<typeof todoActions> | ActionOf<typeof settingsActions> | ReturnType<typeof rehydrated>;

/**
 * A fixed id, so there is at most one list that is still being named. `createList` files it under
 * an id of its own and so frees this one.
 */
export const DRAFT_LIST = "draft";
/**
 * One for each list: list 1 has "draft-1". Creating it again replaces the one that is there.
 */
export const makeDraftItemUuid = (listId: TodoListId) => `draft-${listId}`;

/**
 * Each function names the paths under which an item stands. Item "A" of list 1 has the path "1",
 * "A" in `byListId`.
 */
const indexes = {
  byListId: ({ listId, uuid }: TodoItemRecord) => [[String(listId), uuid]],
  byTime: getTimePlaces,
};

/**
 * Ids become text, so 1 and "1" mean the same list, and an unknown list gives no items. The result
 * is an iterator and can be run through only once.
 */
const getItems = ({ items }: TodoState, listId: TodoListId) =>
  items.byListId.get(String(listId), ImmutableMap<string, TodoItemRecord>()).values();

/**
 * Takes items out and puts others in, in all indexes at once. An added item replaces the held one
 * with the same uuid, so a change needs nothing in `removed`.
 */
function replaceItems(
  state: TodoState,
  removed: Iterable<TodoItemRecord>,
  added: Iterable<TodoItemData | TodoItemRecord> = [],
): TodoState {
  const records = Array.from(added, (data) => {
    const held = state.items.byUuid.get(data.uuid);
    const record = new TodoItemRecord(data);
    // An equal record is swapped for the one already held, so that loading the same data again
    // keeps the identity of the items, on which memoized readers depend.
    return held?.equals(record) ? held : record;
  });
  return { ...state, items: replaceIndexed(state.items, removed, records, indexes) };
}

type StoredList = Partial<TodoListFields & Pick<TodoListRecord, "isSaving">>;

/**
 * Builds a new record and doesn't merge: fields that are not given fall back to their defaults.
 * That is how `isSaving` ends when the server's list replaces the draft.
 */
const addList = (state: TodoState, list: StoredList): TodoState => ({
  ...state,
  lists: state.lists.set(String(list.id), new TodoListRecord(list)),
});

const deleteList = (state: TodoState, id: TodoListId): TodoState => ({
  ...state,
  lists: state.lists.delete(String(id)),
});

type StoredItem = TodoItemData & Partial<Pick<TodoItemRecord, "isSaving">>;

/**
 * Items may come without a `type`, so whatever isn't marked as a list counts as an item.
 */
const isItem = (entry: TodoPage["items"][number]): entry is TodoItemData =>
  entry.type !== "todo-list";

/** The server sends lists and items in one list. */
function addAll(state: TodoState, entries: TodoPage["items"]): TodoState {
  // Entries are only added or replaced; what the state holds and the page lacks stays.
  const lists = entries.flatMap((entry) => (isItem(entry) ? [] : entry));
  return replaceItems(lists.reduce(addList, state), [], entries.filter(isItem));
}

const updateSidebar = (state: TodoState, changes: Partial<TodoState["sidebar"]>): TodoState => ({
  ...state,
  sidebar: { ...state.sidebar, ...changes },
});

/** Items lie under days of weeks and months: these move when the week begins on another day. */
const fileAnew = (items: Iterable<TodoItemRecord>): TodoItems =>
  replaceIndexed(
    initialTodoState.items,
    [],
    Array.from(items, (item) => new TodoItemRecord(item.toObject())),
    indexes,
  );

function updateList(
  state: TodoState,
  { id, params }: { id: TodoListId; params: StoredList },
): TodoState {
  // An edit for a list that has been deleted meanwhile is dropped. Otherwise the fields that are
  // not given keep their values, unlike in `addList`.
  const list = state.lists.get(String(id));
  return list ? { ...state, lists: state.lists.set(String(id), list.merge(params)) } : state;
}

function updateItem(
  state: TodoState,
  { itemId, params }: { itemId: string; params: Partial<StoredItem> },
): TodoState {
  const item = state.items.byUuid.get(itemId);
  if (!item) {
    return state;
  }
  const { completed, position } = params;
  // A ticked item goes behind the completed ones, a reopened one behind the open ones.
  const place =
    completed !== undefined && position === undefined
      ? { position: getNextPosition(getItems(state, item.listId), completed) }
      : {};
  // The order of the spreads counts: the edit lies over the item, and the computed place over
  // both. With completed items at 3 and 7, an item ticked at 2 goes to 8.
  return replaceItems(state, [], [{ ...item.toObject(), ...params, ...place }]);
}

/** The item takes the draft's place, or the next one: the draft may have been closed meanwhile. */
function replaceDraft(state: TodoState, draftId: string, item: StoredItem): TodoState {
  const draft = state.items.byUuid.get(draftId);
  // The draft's place is read while the draft is still in the state. `position` comes last in the
  // new item and so overrides the one it brings: a draft at 6 and an item sent with 99 give 6.
  const position = draft?.position ?? getNextPosition(getItems(state, item.listId), false);
  return replaceItems(state, draft ? [draft] : [], [{ ...item, position }]);
}

export const todoReducer = createReducer<TodoState, Actions>(initialTodoState, {
  [todoActions.loadTodosSuccess.type]: (state, { items }) => addAll(state, items),

  // `isRequested` stays as it is, because a failure later looks at it to tell whether an earlier
  // load has brought anything.
  [todoActions.loadSidebarTodosStart.type]: (state) =>
    updateSidebar(state, { isLoading: true, isError: false }),
  [todoActions.loadSidebarTodosSuccess.type]: (state, { data: { items, nextKeys } }) =>
    updateSidebar(addAll(state, items), {
      // Without a network nobody was asked.
      isRequested: nextKeys !== undefined,
      isLoading: false,
      isError: false,
      nextKeys: nextKeys ?? {},
    }),
  [todoActions.loadSidebarTodosFailure.type]: (state) =>
    // Another load, of a panel that was closed meanwhile, may have brought them.
    updateSidebar(state, { isLoading: false, isError: !state.sidebar.isRequested }),

  [todoActions.loadMoreSidebarTodos.type]: (state) => updateSidebar(state, { isLoadingMore: true }),
  [todoActions.loadMoreSidebarTodosSuccess.type]: (
    state,
    { data: { items, nextKeys }, todosType },
  ) => {
    // Takes out this tab's old key first. If the answer has no new one, the tab is left without a
    // key and so has no further page; the other tabs keep theirs.
    const { [todosType]: _, ...others } = state.sidebar.nextKeys;
    const next = nextKeys?.[todosType];
    return updateSidebar(addAll(state, items), {
      isLoadingMore: false,
      nextKeys: next === undefined ? others : { ...others, [todosType]: next },
    });
  },
  [todoActions.loadMoreSidebarTodosFailure.type]: (state) =>
    updateSidebar(state, { isLoadingMore: false }),

  [todoActions.createDraftList.type]: (state) => addList(state, { id: DRAFT_LIST }),
  [todoActions.deleteDraftList.type]: (state, { id }) => deleteList(state, id),
  // Moves the draft from the shared id to its own, with the title given, and marks it as being
  // saved.
  [todoActions.createList.type]: (state, { id, params }) =>
    addList(deleteList(state, DRAFT_LIST), { ...params, id, isSaving: true }),
  [todoActions.createListSuccess.type]: (state, { list, draftId }) =>
    addList(deleteList(state, draftId), list),
  [todoActions.updateListSuccess.type]: updateList,
  [todoActions.updateListFailure.type]: (state, { id, params }) =>
    updateList(state, { id, params: { ...params, isSaving: false } }),
  // The items go with their list, which also takes them out of their days. Both steps start from
  // the items as they were before.
  [todoActions.deleteListSuccess.type]: (state, { id }) =>
    deleteList(replaceItems(state, getItems(state, id)), id),

  [todoActions.createDraftItem.type]: (state, { listId }) => {
    const position = getNextPosition(getItems(state, listId), false);
    return replaceItems(state, [], [{ uuid: makeDraftItemUuid(listId), listId, position }]);
  },
  [todoActions.deleteDraftItem.type]: (state, { itemId }) => deleteItem(state, itemId),
  // An item already in the state under this id is being sent again and keeps its own place.
  // Otherwise it takes over from the list's draft: with "draft-1" at 6, the new item stands at 6
  // and "draft-1" is gone.
  [todoActions.createItem.type]: (state, { itemId, listId, params }) => {
    const isKnown = state.items.byUuid.has(itemId);
    const draftId = isKnown ? itemId : makeDraftItemUuid(listId);
    return replaceDraft(state, draftId, { ...params, uuid: itemId, listId, isSaving: true });
  },
  [todoActions.createItemSuccess.type]: (state, { item, draftId }) =>
    replaceDraft(state, draftId, item),
  [todoActions.updateItemSuccess.type]: updateItem,
  [todoActions.updateItemFailure.type]: (state, { itemId, params }) =>
    updateItem(state, { itemId, params: { ...params, isSaving: false } }),
  [todoActions.deleteItemSuccess.type]: (state, { itemId }) => deleteItem(state, itemId),
  // All items of the list are numbered anew from 0, open and completed alike; those whose place
  // doesn't change keep their records.
  [todoActions.swapItems.type]: (state, { itemId1, itemId2, listId }) =>
    replaceItems(state, [], moveItem(getItems(state, listId), itemId1, itemId2)),
  // Ids no longer in the state are skipped. The others share out the places they have now: for the
  // order B, A and the places 1 and 4, B gets 1 and A gets 4.
  [todoActions.reorderItemsFailure.type]: (state, { oldOrder }) =>
    replaceItems(state, [], orderItems(oldOrder.flatMap((id) => state.items.byUuid.get(id) ?? []))),

  "Settings/UPDATE_SETTINGS_SUCCESS": (state, { newSettings, oldSettings }) =>
    newSettings.weekStartDay === undefined || newSettings.weekStartDay === oldSettings.weekStartDay
      ? state
      : { ...state, items: fileAnew(state.items.byUuid.values()) },

  "Persistence/REHYDRATED": (state, { payload: { todo } }) =>
    todo
      ? {
          ...state,
          // Nobody waits for the answers to what an earlier page has sent.
          lists: todo.lists.map((list) => list.set("isSaving", false)),
          items: fileAnew(todo.items.byUuid.map((item) => item.set("isSaving", false)).values()),
        }
      : state,
});

function deleteItem(state: TodoState, uuid: string): TodoState {
  // An unknown uuid leaves the state object itself unchanged.
  const item = state.items.byUuid.get(uuid);
  return item ? replaceItems(state, [item]) : state;
}
