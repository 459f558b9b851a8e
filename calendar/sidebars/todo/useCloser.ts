import { throttle } from "es-toolkit";
import { useMemo } from "react";
import { styleSize } from "../../common/styleVariables.ts";
import { useBackStep } from "../../common/useBackStep.ts";
import { useLatest } from "../../kit/blocks/Popup2/useLatest.ts";

/** The screen's own closer, which is the host's back button, too. */
export function useCloser(close: (() => void) | undefined, count: () => void) {
  const latest = useLatest({ close, count });
  const closeOnce = useMemo(() => {
    const run = () => {
      latest.current.count();
      latest.current.close?.();
    };
    // A second press must not take a further step back while the screen still slides out.
    const slide = 2 * styleSize("sidebarMenu_transitionDuration");
    return throttle(run, slide, { edges: ["leading"] });
  }, [latest]);
  useBackStep(close !== undefined, closeOnce);
  return close && closeOnce;
}
