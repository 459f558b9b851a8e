import { useLayoutEffect, useRef } from "react";
import { useDispatch } from "react-redux";
import { appActions } from "../core/app/actions.ts";

/**
 * As long as it is open, and nothing was opened after it, the host's back button runs `onBack`.
 * `isLast`: only when nothing else is open at all.
 */
export function useBackStep(isOpen: boolean, onBack: () => void, isLast = false): void {
  const dispatch = useDispatch();
  const latest = useRef(onBack);
  useLayoutEffect(() => {
    latest.current = onBack;
  });
  useLayoutEffect(() => {
    if (!isOpen) {
      return undefined;
    }
    const step = () => latest.current();
    dispatch(appActions.registerBackButtonHandler(step, isLast));
    return () => void dispatch(appActions.unregisterBackButtonHandler(step));
  }, [dispatch, isOpen, isLast]);
}
