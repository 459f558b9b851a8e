import { debounce } from "es-toolkit";
import { useEffect, useMemo, useState } from "react";
import { useStore } from "react-redux";
import type { CalendarState } from "../../core/store/state.ts";
import { todoActions } from "../../core/todo/actions.ts";
import type { TodoItemRecord } from "../../core/todo/TodoItemRecord.ts";
import { onPageLeave } from "./onPageLeave.ts";

/** The item is seen ticked before it leaves for the other side of its list. */
const DELAY = 200;

/** The tick of a to-do: quick clicks count as the last one of them. */
export function useTick({ uuid, listId, completed }: TodoItemRecord) {
  const { getState, dispatch } = useStore<CalendarState>();
  const [clicked, setClicked] = useState<boolean | null>(null);
  const isTicked = clicked ?? completed;

  // It also runs when the item has left the screen.
  const save = useMemo(() => {
    const saveNow = (next: boolean) => {
      const item = getState().todo.items.byUuid.get(uuid);
      if (item && item.completed !== next) {
        const { completed, position } = item;
        const [newParams, oldParams] = [{ completed: next }, { completed, position }];
        dispatch(todoActions.updateItem({ itemId: uuid, listId, newParams, oldParams }));
      }
      setClicked(null);
    };
    return debounce(saveNow, DELAY);
  }, [getState, dispatch, uuid, listId]);
  useEffect(() => onPageLeave(save.flush), [save]);

  const toggle = () => {
    setClicked(!isTicked);
    save(!isTicked);
  };
  return { isTicked, toggle };
}
