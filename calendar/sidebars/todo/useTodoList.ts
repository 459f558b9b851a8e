/*
 * Joins a list record with the editor of its title and with the items that the current tab shows
 * of it. Ending the editor creates the list from a draft or renames a stored one, and an emptied
 * title drops only a draft. New items begin as drafts in the store, which then appear among the
 * items if the tab selects them.
 */
import { useSelector, useStore } from "react-redux";
import { watchRow } from "../../../mail/shared/lastPress.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { todoActions } from "../../core/todo/actions.ts";
import { DRAFT_LIST, makeDraftItemUuid } from "../../core/todo/reducer.ts";
import type { TodoListRecord } from "../../core/todo/TodoListRecord.ts";
import type { ListTab } from "./tabs.ts";
import { useInlineEditor } from "./useInlineEditor.ts";
import type { SendMetric } from "./useTodoItem.ts";

export interface TodoListProps {
  list: TodoListRecord;
  tab: ListTab;
  sendMetric: SendMetric;
  isExpanded: boolean;
  onExpanderClick(): void;
  onDeleteClick(): void;
}

/** What a list of to-dos does, on desktops and on phones alike. */
export function useTodoList({ list, tab, sendMetric }: TodoListProps) {
  const { getState, dispatch } = useStore<CalendarState>();
  const readOnly = useSelector(isReadOnly);
  const id = list.id ?? "";
  const { title } = list;
  const isDraft = list.isDraft();
  // getItems should return the same array while nothing has changed, since useSelector redraws the
  // list for a new reference.
  const items = useSelector((state: CalendarState) => tab.getItems(state, id));

  const editor = useInlineEditor({
    record: { text: title },
    isNew: isDraft && !list.isSaving,
    readOnly,
    isStored: () => getState().todo.lists.has(String(id)),
    save({ text }) {
      if (isDraft) {
        // The shared DRAFT_LIST id is sent with the time added, as useNewList waits for that id to
        // leave the store before it begins another list. A refused draft with its own id keeps it.
        const sentId = id === DRAFT_LIST ? `${id}-${Date.now()}` : id;
        dispatch(todoActions.createList(sentId, { title: text }));
        sendMetric("создали список");
      } else if (text !== title.trim()) {
        const [newParams, oldParams] = [{ title: text }, { title }];
        dispatch(todoActions.updateList({ id, newParams, oldParams }));
        sendMetric("отредактировали список");
      }
    },
    drop() {
      // A stored list keeps its old title when the editor ends empty or by Escape.
      if (isDraft) {
        dispatch(todoActions.deleteDraftList(id));
      }
    },
  });

  // One item alone has no other to change places with, so dragging needs at least two.
  return {
    row: isDraft ? undefined : watchRow,
    editor,
    title: editor.values.text,
    items,
    isDraggable: tab.isEditable && items.length > 1,
    /** It can be named and deleted, and takes new items. */
    isEditable: tab.isEditable && !isDraft && !readOnly,
    addItem() {
      // A list has one draft: the next one opens when that is saved.
      const hasDraft = getState().todo.items.byUuid.has(makeDraftItemUuid(id));
      // The store is asked at the click, not at the last drawing, so a draft created just before
      // is seen and the request is postponed instead of made twice.
      const add = hasDraft ? todoActions.postpointDraftItemCreation : todoActions.createDraftItem;
      dispatch(add(id));
    },
  };
}
