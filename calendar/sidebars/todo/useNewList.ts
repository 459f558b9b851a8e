import { useEffect, useState } from "react";
import { useSelector, useStore } from "react-redux";
import type { CalendarState } from "../../core/store/state.ts";
import { todoActions } from "../../core/todo/actions.ts";
import { DRAFT_LIST } from "../../core/todo/reducer.ts";

/** Begins a list. There is one draft at a time: the next one waits until that is saved. */
export function useNewList(readOnly: boolean) {
  const { getState, dispatch } = useStore<CalendarState>();
  const [isWaiting, setIsWaiting] = useState(false);
  const hasDraft = useSelector(({ todo }: CalendarState) => todo.lists.has(DRAFT_LIST));
  useEffect(() => {
    if (isWaiting && !hasDraft) {
      setIsWaiting(false);
      dispatch(todoActions.createDraftList());
    }
  }, [dispatch, isWaiting, hasDraft]);

  return () => {
    if (readOnly) {
      return;
    }
    if (getState().todo.lists.has(DRAFT_LIST)) {
      setIsWaiting(true);
    } else {
      dispatch(todoActions.createDraftList());
    }
  };
}
