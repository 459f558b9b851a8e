import {
  draggable,
  dropTargetForElements,
} from "@atlaskit/pragmatic-drag-and-drop/element/adapter";
import { type RefObject, useEffect, useState } from "react";
import { useStore } from "react-redux";
import type { CalendarState } from "../../core/store/state.ts";
import { todoActions } from "../../core/todo/actions.ts";
import { getUncompletedItems } from "../../core/todo/selectors.ts";
import type { TodoItemRecord } from "../../core/todo/TodoItemRecord.ts";

/** Lets a row take the place of each row of its list that it is dragged over. */
export function useItemDrag(
  row: RefObject<HTMLElement | null>,
  { uuid, listId }: TodoItemRecord,
  isDraggable: boolean,
): boolean {
  const { getState, dispatch } = useStore<CalendarState>();
  const [isDragged, setIsDragged] = useState(false);

  useEffect(() => {
    const element = row.current;
    if (!element || !isDraggable) {
      return undefined;
    }
    const getOrder = () => getUncompletedItems(getState(), listId).map((item) => item.uuid);
    let oldOrder: string[] = [];
    const stopDragging = draggable({
      element,
      getInitialData: () => ({ uuid, listId }),
      onDragStart() {
        oldOrder = getOrder();
        setIsDragged(true);
      },
      // Wherever it was let go: the store has the new order already.
      onDrop() {
        setIsDragged(false);
        if (getOrder().join() !== oldOrder.join()) {
          dispatch(todoActions.reorderItems(listId, oldOrder));
        }
      },
    });
    const stopDropping = dropTargetForElements({
      element,
      // Once for each way in: over a higher row the two would change places again and again.
      onDragEnter({ source: { data } }) {
        if (data.listId === listId && data.uuid !== uuid) {
          const itemId1 = String(data.uuid);
          dispatch(todoActions.swapItems({ itemId1, itemId2: uuid, listId }));
        }
      },
    });
    return () => {
      stopDragging();
      stopDropping();
    };
  }, [row, uuid, listId, isDraggable, getState, dispatch]);
  return isDragged;
}
