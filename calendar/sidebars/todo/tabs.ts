import { TODO_TABS } from "../../core/sidebar/sidebars.ts";
import type { CalendarState } from "../../core/store/state.ts";
import type { TodoListId, TodosType } from "../../core/todo/actions.ts";
import {
  getCompletedItems,
  getCompletedTodoLists,
  getExpiredItems,
  getExpiredTodoLists,
  getSortedTodoLists,
  getUncompletedItems,
} from "../../core/todo/selectors.ts";
import type { TodoItemRecord } from "../../core/todo/TodoItemRecord.ts";
import type { TodoListRecord } from "../../core/todo/TodoListRecord.ts";

export interface TodoTab {
  /** In the address. */
  name: string;
  /** In what is counted. */
  metric: string;
}

/** A tab that shows lists, with those of their items that belong into it. */
export interface ListTab extends TodoTab {
  text: "tab_all" | "tab_expired" | "tab_completed";
  className: string;
  /** The server's name: each tab loads its own pages. */
  todosType: TodosType;
  getLists(state: CalendarState): readonly TodoListRecord[];
  getItems(state: CalendarState, listId: TodoListId): readonly TodoItemRecord[];
  /** Here lists are named and deleted, and items added and put into another order. */
  isEditable: boolean;
}

export const allTodos: ListTab = {
  name: TODO_TABS.ALL,
  metric: "Дела",
  text: "tab_all",
  className: "qa-Todo-TabAll",
  todosType: "planned",
  getLists: getSortedTodoLists,
  getItems: getUncompletedItems,
  isEditable: true,
};

export const listTabs: readonly ListTab[] = [
  allTodos,
  {
    name: TODO_TABS.EXPIRED,
    metric: "Просроченные",
    text: "tab_expired",
    className: "qa-Todo-TabExpired",
    todosType: "expired",
    getLists: getExpiredTodoLists,
    getItems: getExpiredItems,
    isEditable: false,
  },
  {
    name: TODO_TABS.COMPLETED,
    metric: "Выполненные",
    text: "tab_completed",
    className: "qa-Todo-TabCompleted",
    todosType: "completed",
    getLists: getCompletedTodoLists,
    getItems: getCompletedItems,
    isEditable: false,
  },
];

/** Has no place in the strip of tabs: on phones a bell leads to it. */
export const reminders: TodoTab = { name: TODO_TABS.REMINDERS, metric: "Напоминания" };
