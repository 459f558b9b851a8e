/*
 * Gathers the state and actions of a to-do panel into one object for a screen to draw from.
 * Loading flags, the read-only flag and the lists come from the store, while the active tab, the
 * collapsed lists and the list awaiting confirmation are local state. Deletion can take two
 * stages: a list that may still hold items is first remembered in deletedId, and the dialog's
 * agree step then removes it.
 */
import { useState } from "react";
import { useSelector, useStore } from "react-redux";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { type TodoListId, todoActions } from "../../core/todo/actions.ts";
import { getItemsCount } from "../../core/todo/selectors.ts";
import { collapse, expand, getCollapsedKey, isCollapsed } from "./collapsedLists.ts";
import { endEditing } from "./endEditing.ts";
import { allTodos, type ListTab, listTabs, reminders, type TodoTab } from "./tabs.ts";
import { useCloser } from "./useCloser.ts";
import { usePages } from "./usePages.ts";

export interface TodoScreenProps {
  /** Missing on the page that shows nothing else. */
  close?: (() => void) | undefined;
  initialTab?: string | undefined;
  /** Begins the paths of what is counted. */
  client?: string | undefined;
  withReminders?: boolean | undefined;
}

export type TodoSidebar = ReturnType<typeof useTodoSidebar>;

/**
 * An unknown or missing name falls back to allTodos, so a caller may pass any string.
 */
const findTab = (name: string | undefined): TodoTab =>
  [...listTabs, reminders].find((tab) => tab.name === name) ?? allTodos;

/** All that the to-do lists do on desktops and on phones alike. */
export function useTodoSidebar({ close, initialTab, client, withReminders }: TodoScreenProps) {
  const { getState, dispatch } = useStore<CalendarState>();
  const isLoading = useSelector(({ todo }: CalendarState) => todo.sidebar.isLoading);
  const isError = useSelector(({ todo }: CalendarState) => todo.sidebar.isError);
  const readOnly = useSelector(isReadOnly);
  // Read from the settings once, on the first render. After that saveCollapsed writes both this
  // copy and the setting, and a change made to the setting elsewhere does not reach an open panel.
  const [collapsed, setCollapsed] = useState(() => getState().settings.unexpandedTodoLists);
  const [deletedId, setDeletedId] = useState<TodoListId | null>(null);

  const [activeTab, setActiveTab] = useState(() => findTab(initialTab));
  const listTab = listTabs.find((tab) => tab === activeTab);
  // On a tab without lists listTab is undefined, so the comparison gives false and the tab stays
  // chosen.
  const isEmpty = useSelector((state: CalendarState) => listTab?.getLists(state).length === 0);
  // Setting state during render makes React render again at once with the new tab. The check
  // against allTodos keeps that from repeating when there are no lists at all, and the two flags
  // hold the tab while its lists are loading or have failed to load.
  if (isEmpty && !isLoading && !isError && listTab !== allTodos) {
    setActiveTab(allTodos);
  }

  const sendMetric = (goal: string) =>
    AnalyticsCounter.send(client ? [client, "Тудушка", goal] : ["Тудушка", "Сайдбар", goal]);

  const saveCollapsed = (unexpandedTodoLists: string) => {
    setCollapsed(unexpandedTodoLists);
    dispatch(settingsActions.updateSettings({ values: { unexpandedTodoLists } }));
  };

  const deleteList = (listId: TodoListId) => {
    dispatch(todoActions.deleteList(listId));
    saveCollapsed(expand(collapsed, String(listId)));
    sendMetric("удалили список");
  };

  return {
    isLoading,
    isError,
    readOnly,
    activeTab,
    /** Nothing while the tab shows no lists. */
    listTab,
    sendMetric,
    ...usePages(listTab, withReminders),
    close: useCloser(close, () => sendMetric("клик на крестик")),
    /** Of the button that begins a list. It takes the focus with the click: too late for a new draft. */
    createProps: {
      onMouseDown: endEditing,
      onClick: () => !readOnly && dispatch(todoActions.createDraftList()),
    },

    chooseTab(tab: TodoTab) {
      sendMetric(`клик на таб ${tab.metric}`);
      setActiveTab(tab);
    },

    isExpanded: (listId: TodoListId, tab: ListTab) =>
      !isCollapsed(collapsed, getCollapsedKey(listId, tab)),
    toggleList(listId: TodoListId, tab: ListTab) {
      const key = getCollapsedKey(listId, tab);
      saveCollapsed((isCollapsed(collapsed, key) ? expand : collapse)(collapsed, key));
    },

    deleteList(listId: TodoListId) {
      if (readOnly) {
        return;
      }
      // Read at the moment of the call, so the check sees the current store and needs no
      // subscription that would cause renders.
      const state = getState();
      // What hasn't been loaded yet may be the list's, too.
      const hasMore = Object.keys(state.todo.sidebar.nextKeys).length > 0;
      if (getItemsCount(state, listId) > 0 || hasMore) {
        setDeletedId(listId);
      } else {
        // Calls the deleteList function declared above, not this method: a method's short name is
        // not in scope inside its own body.
        deleteList(listId);
      }
    },
    deletion: {
      visible: deletedId !== null,
      agree() {
        // Narrows the type, and makes agree do nothing when no list awaits deletion.
        if (deletedId !== null) {
          deleteList(deletedId);
          setDeletedId(null);
        }
      },
      disagree: () => setDeletedId(null),
    },
  };
}
