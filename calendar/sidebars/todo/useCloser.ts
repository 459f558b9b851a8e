import { throttle } from "es-toolkit";
import { useEffect, useMemo } from "react";
import { useDispatch } from "react-redux";
import { styleSize } from "../../common/styleVariables.ts";
import { appActions } from "../../core/app/actions.ts";
import { useLatest } from "../../kit/blocks/Popup2/useLatest.ts";

/** The screen's own closer, which is the host's back button, too. */
export function useCloser(close: (() => void) | undefined, count: () => void) {
  const dispatch = useDispatch();
  const latest = useLatest({ close, count });
  const hasClose = close !== undefined;
  const closeOnce = useMemo(() => {
    const run = () => {
      latest.current.count();
      latest.current.close?.();
    };
    // A second press must not take a further step back while the screen still slides out.
    const slide = 2 * styleSize("sidebarMenu_transitionDuration");
    return hasClose ? throttle(run, slide, { edges: ["leading"] }) : undefined;
  }, [latest, hasClose]);

  useEffect(() => {
    if (!closeOnce) {
      return undefined;
    }
    dispatch(appActions.registerBackButtonHandler(closeOnce));
    return () => {
      dispatch(appActions.unregisterBackButtonHandler(closeOnce));
    };
  }, [dispatch, closeOnce]);
  return closeOnce;
}
