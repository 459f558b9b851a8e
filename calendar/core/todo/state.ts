import { Map as ImmutableMap } from "immutable";
import type { TimeIndex } from "../time/TimeIndex.ts";
import type { TodosType } from "./actions.ts";
import type { TodoItemRecord } from "./TodoItemRecord.ts";
import type { TodoListRecord } from "./TodoListRecord.ts";

export interface TodoItems {
  readonly byUuid: ImmutableMap<string, TodoItemRecord>;
  /** By the text of the list's id. */
  readonly byListId: ImmutableMap<string, ImmutableMap<string, TodoItemRecord>>;
  /** Only those that have a due date. */
  readonly byTime: TimeIndex<TodoItemRecord>;
}

export interface TodoState {
  /** By the text of the id. */
  readonly lists: ImmutableMap<string, TodoListRecord>;
  readonly items: TodoItems;
  /** How far the lists of the sidebar are loaded; never stored. */
  readonly sidebar: {
    readonly isRequested: boolean;
    readonly isLoading: boolean;
    readonly isError: boolean;
    readonly isLoadingMore: boolean;
    /** Of the tabs that have a further page. */
    readonly nextKeys: Readonly<Partial<Record<TodosType, string>>>;
  };
}

export const initialTodoState: TodoState = {
  lists: ImmutableMap(),
  items: { byUuid: ImmutableMap(), byListId: ImmutableMap(), byTime: ImmutableMap() },
  sidebar: {
    isRequested: false,
    isLoading: true,
    isError: false,
    isLoadingMore: false,
    nextKeys: {},
  },
};
