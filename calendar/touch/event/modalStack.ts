import { useLayoutEffect, useMemo } from "react";
import { useDispatch, useSelector } from "react-redux";
import { modalNavigationActions } from "../../core/modalNavigation/actions.ts";
import type { CalendarState } from "../../core/store/state.ts";

/** What the inputs of a layer take: those that lie under another one get neither focus nor text. */
export interface LayerInputs {
  tabIndex: number | undefined;
  readOnly: boolean;
}

let lastId = 0;

function takeId(): string {
  lastId += 1;
  return String(lastId);
}

/** Puts the form, or a picker as long as it is open, on top of the layers with inputs. */
export function useInputLayer(isOpen = true): LayerInputs {
  const dispatch = useDispatch();
  const id = useMemo(() => (isOpen ? takeId() : null), [isOpen]);
  useLayoutEffect(() => {
    if (id === null) {
      return undefined;
    }
    dispatch(modalNavigationActions.openModal(id));
    return () => void dispatch(modalNavigationActions.closeModal(id));
  }, [dispatch, id]);
  const isOnTop = useSelector(
    ({ modalNavigation: ids }: CalendarState) => id !== null && ids[ids.length - 1] === id,
  );
  return { tabIndex: isOnTop ? undefined : -1, readOnly: !isOnTop };
}
