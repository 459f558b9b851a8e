/*
 * Joins a to-do record with its inline editor and its tick, and turns what the user does into
 * store actions and metrics. When the editor ends it calls save with a trimmed text, or drop
 * without one. Save creates a to-do from a draft, or updates a stored one with just the fields
 * that differ.
 */
import { useSelector, useStore } from "react-redux";
import { watchRow } from "../../../mail/shared/lastPress.ts";
import { getCurrentDate } from "../../core/clock/selectors.ts";
import { parse } from "../../core/dates/dates.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { todoActions } from "../../core/todo/actions.ts";
import { makeDraftItemUuid } from "../../core/todo/reducer.ts";
import type { TodoItemRecord } from "../../core/todo/TodoItemRecord.ts";
import { formatDueDate } from "./dueDate.ts";
import { useInlineEditor } from "./useInlineEditor.ts";
import { useTick } from "./useTick.ts";

/** Counts one thing that the user has done, under the name of the screen. */
export type SendMetric = (goal: string) => void;

export interface TodoItemProps {
  item: TodoItemRecord;
  sendMetric: SendMetric;
  /**
   * A wish of the caller: read-only state or a draft still overrules it.
   */
  isEditable?: boolean;
  isDraggable?: boolean;
  showDueDate?: boolean;
}

/** What a to-do does, wherever it is shown. */
export function useTodoItem({ item, sendMetric, isEditable, showDueDate }: TodoItemProps) {
  const { getState, dispatch } = useStore<CalendarState>();
  const readOnly = useSelector(isReadOnly);
  const today = useSelector(getCurrentDate) ?? 0;
  const { uuid, listId, title, dueDate } = item;
  const isDraft = item.isDraft();
  const isExpired = item.isExpired(today);

  // Reads the store at the time of the call, so it also holds right after a dispatch and while the
  // component unmounts.
  const isStored = () => getState().todo.items.byUuid.has(uuid);
  // If a save fails and the draft stays, isSaving turns false, isNew becomes true again and the
  // editor reopens.
  const editor = useInlineEditor({
    record: { text: title, date: dueDate },
    isNew: isDraft && !item.isSaving,
    readOnly,
    isStored,
    save({ text, date = null }, byEnter) {
      const params = { title: text, dueDate: date };
      if (isDraft) {
        // The draft in the list's fixed place is sent under an id of its own, such as that uuid
        // followed by "-1700000000000", which leaves the fixed id to the next draft. A refused one
        // has its own id already and keeps it.
        const isNext = uuid === makeDraftItemUuid(listId);
        const itemId = isNext ? `${uuid}-${Date.now()}` : uuid;
        dispatch(
          todoActions.createItem({ listId, itemId, params, ...(byEnter && { enter: true }) }),
        );
        // The editor was closed before save was called, so it has to be opened anew.
        if (isNext && isStored()) {
          // The next draft stands in its place already, and takes what is typed from now on.
          editor.open();
        }
        sendMetric("создали дело");
        return;
      }
      const isRenamed = text !== title.trim();
      // Null, undefined and an empty text all count as no date, so going from one to another sends
      // nothing.
      const isMoved = (date || null) !== (dueDate || null);
      if (isRenamed || isMoved) {
        // What stays may have been changed elsewhere since it was loaded.
        const newParams = { ...(isRenamed && { title: text }), ...(isMoved && { dueDate: date }) };
        const oldParams = { ...(isRenamed && { title }), ...(isMoved && { dueDate }) };
        dispatch(todoActions.updateItem({ itemId: uuid, listId, newParams, oldParams }));
        sendMetric("отредактировали дело");
        // isExpired still tells of the old date here; a new date of today is enough to count.
        if (isExpired && date && parse(date) >= today) {
          sendMetric("перевели дело из просроченных в актуальные");
        }
      }
    },
    drop() {
      // Escape or an emptied title leaves a saved to-do untouched.
      if (isDraft) {
        dispatch(todoActions.deleteDraftItem(listId, uuid));
      }
    },
  });

  const { isTicked, toggle } = useTick(item);
  const { text, date } = editor.values;
  return {
    /** The saved to-do takes its draft's place. */
    row: isDraft ? undefined : watchRow,
    editor,
    readOnly,
    isDraft,
    isExpired,
    isEditable: Boolean(isEditable) && !readOnly && !isDraft,
    title: text,
    formattedDueDate: showDueDate && date ? formatDueDate(date, today) : "",
    isTicked,
    // isTicked is the state before this click. Each click is counted, though useTick saves quick
    // ones as one.
    handleCheck() {
      sendMetric(isTicked ? "анчекнули дело" : "чекнули дело");
      toggle();
    },
    handleDelete() {
      // Closing comes first, so that a later blur finds no open editor and saves nothing for the
      // deleted to-do.
      editor.close();
      dispatch(todoActions.deleteItem(uuid, listId));
      sendMetric("удалили дело");
    },
  };
}
