/*
 * Builds the to-do actions, most of them by small creators that only shape a payload. Loading
 * requests also go through `offline`, which gets two further actions made from the same query: one
 * for the network and one for doing without it. Those variants are declared first because the
 * creators call them. Answers come back as Success and Failure actions, and the reducer files what
 * these carry into the state.
 */
import type { ReminderFields } from "../reminders/ReminderRecord.ts";
import { actions, none, offline, payload, type Resolvers } from "../store/actions.ts";
import type { TodoItemData } from "./TodoItemRecord.ts";
import type { TodoListFields } from "./TodoListRecord.ts";

/** The tabs of the to-do lists that load page by page. */
export type TodosType = "planned" | "expired" | "completed";

export type TodoListId = number | string;

/**
 * Every key is optional, and the reducer lays the given ones over the item, so an absent key
 * leaves its field as it was. A `completed` without a `position` also gives the item a new place.
 */
export type TodoItemParams = Partial<
  Pick<TodoItemData, "title" | "completed" | "dueDate" | "position">
>;
export type TodoListParams = Pick<TodoListFields, "title">;

/** Days are told by their first moments. */
export interface DueRange {
  dueFrom: number;
  dueTo: number;
}

/**
 * Lists and items come mixed and are told apart by `type`. For the sidebar's first load the mere
 * presence of `nextKeys`, even an empty object, marks the lists as requested.
 */
export interface TodoPage {
  items: readonly (TodoItemData | (Partial<TodoListFields> & { type: "todo-list" }))[];
  /** None when the page comes from nowhere but the store. */
  nextKeys?: Partial<Record<TodosType, string>>;
  reminders?: readonly Partial<ReminderFields>[];
}

interface SidebarQuery {
  withReminders?: boolean;
}

interface NextPageQuery extends Resolvers<boolean | undefined> {
  todosType: TodosType;
  nextKey: string;
}

const variants = actions("Todo", {
  loadTodosNetwork: payload<DueRange>(),
  loadTodosDone: payload<DueRange & { error?: unknown }>(),
  loadSidebarTodosNetwork: payload<SidebarQuery & Resolvers>(),
  loadSidebarTodosOffline: payload<SidebarQuery & Resolvers>(),
  loadMoreSidebarTodosNetwork: payload<NextPageQuery>(),
  loadMoreSidebarTodosOffline: payload<NextPageQuery>(),
});

export const todoActions = {
  ...variants,
  ...actions("Todo", {
    loadTodos: (due: DueRange) => ({
      payload: due,
      ...offline(variants.loadTodosNetwork(due), variants.loadTodosDone(due)),
    }),
    loadTodosSuccess: (items: readonly TodoItemData[]) => ({ items }),

    loadSidebarTodos: (
      parameters: SidebarQuery,
      resolve: Resolvers["resolve"],
      reject?: Resolvers["reject"],
    ) => {
      // One object serves the request and both variants, so whichever of them is handled has the
      // same `resolve` and `reject` at hand.
      const query = { ...parameters, resolve, reject };
      return {
        payload: query,
        ...offline(
          variants.loadSidebarTodosNetwork(query),
          variants.loadSidebarTodosOffline(query),
        ),
      };
    },
    loadSidebarTodosStart: none,
    loadSidebarTodosSuccess: (data: TodoPage) => ({ data }),
    loadSidebarTodosFailure: none,

    loadMoreSidebarTodos: (query: NextPageQuery) => ({
      payload: query,
      ...offline(
        variants.loadMoreSidebarTodosNetwork(query),
        variants.loadMoreSidebarTodosOffline(query),
      ),
    }),
    loadMoreSidebarTodosSuccess: (page: { data: TodoPage; todosType: TodosType }) => page,
    loadMoreSidebarTodosFailure: none,

    createDraftList: none,
    deleteDraftList: (id: TodoListId) => ({ id }),
    /** The id is the draft's from now on: it makes room for the next one. */
    createList: (id: TodoListId, params: TodoListParams) => ({ id, params }),
    // The saved list has an id of its own, so the draft's must come along: the reducer deletes the
    // record under `draftId` before it adds the list.
    createListSuccess: (list: Partial<TodoListFields>, draftId: TodoListId) => ({ list, draftId }),
    updateList: (edit: { id: TodoListId; oldParams: TodoListParams; newParams: TodoListParams }) =>
      edit,
    updateListSuccess: (edit: { id: TodoListId; params: TodoListParams }) => edit,
    // The reducer merges `params` into the list and ends its saving state.
    updateListFailure: (edit: { id: TodoListId; params: Partial<TodoListParams> }) => edit,
    deleteList: (id: TodoListId) => ({ id }),
    deleteListSuccess: (id: TodoListId) => ({ id }),

    createDraftItem: (listId: TodoListId) => ({ listId }),
    deleteDraftItem: (listId: TodoListId, itemId: string) => ({ listId, itemId }),
    /** Waits for the list's draft to be saved. */
    postpointDraftItemCreation: (listId: TodoListId) => ({ listId }),
    createItem: (creation: {
      listId: TodoListId;
      /** As a list's. */
      itemId: string;
      params: TodoItemParams & { title: string };
      /** The next one opens after it. */
      enter?: boolean | undefined;
    }) => creation,
    // The item takes over the place of the draft with this id, whatever position it brings itself.
    createItemSuccess: (item: TodoItemData, draftId: string) => ({ item, draftId }),
    updateItem: (edit: {
      itemId: string;
      listId: TodoListId;
      oldParams: TodoItemParams;
      newParams: TodoItemParams;
    }) => edit,
    updateItemSuccess: (edit: ItemEdit) => edit,
    updateItemFailure: (edit: ItemEdit) => edit,
    deleteItem: (itemId: string, listId: TodoListId) => ({ itemId, listId }),
    deleteItemSuccess: (itemId: string, listId: TodoListId) => ({ itemId, listId }),
    // No exchange: the first item moves to where the second one stands and those between shift. In
    // A, B, C, D, moving A to C gives B, C, A, D.
    swapItems: (swap: { itemId1: string; itemId2: string; listId: TodoListId }) => swap,
    /** The order before is told by the items' ids. */
    reorderItems: (listId: TodoListId, oldOrder: readonly string[]) => ({ listId, oldOrder }),
    reorderItemsFailure: (oldOrder: readonly string[]) => ({ oldOrder }),
  }),
};

interface ItemEdit {
  itemId: string;
  listId: TodoListId;
  params: TodoItemParams;
}
