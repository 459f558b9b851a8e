import { useLayoutEffect } from "react";
import { onEscape } from "../../escapeIsTaken.ts";
import { useLatest } from "./useLatest.ts";

interface OutsideClickProps {
  isListening: boolean;
  /** Escape is for nothing below it. */
  isDialog?: boolean;
  isOutside: (target: Node) => boolean;
  onOutsideClick: ((event: MouseEvent | KeyboardEvent) => void) | undefined;
}

/** Reports Escape, and clicks that both began and ended outside. */
export function useOutsideClick(props: OutsideClickProps): void {
  const latest = useLatest(props);
  const { isListening, isDialog } = props;

  useLayoutEffect(() => {
    if (!isListening) {
      return undefined;
    }
    const isOutside = ({ target }: Event) =>
      target instanceof Node && latest.current.isOutside(target);
    const report = (event: MouseEvent | KeyboardEvent) => latest.current.onOutsideClick?.(event);

    // Unknown for the click that has opened the layer: it began before.
    let staysOutside = false;
    const onBegin = (event: MouseEvent) => {
      // A click made by a key has no press.
      if (event.type === "mousedown" || event.detail === 0) {
        staysOutside = isOutside(event);
      }
    };
    const onRelease = (event: MouseEvent) => {
      // The click itself goes to what holds both places, which may well be outside.
      staysOutside &&= isOutside(event);
    };
    const onClick = (event: MouseEvent) => {
      if (staysOutside && isOutside(event)) {
        report(event);
      }
    };

    // Safari on touch devices makes clicks only of taps on what listens for them.
    const roots = Array.from(document.body.children);
    const listen = () => {};
    for (const element of roots) {
      element.addEventListener("click", listen);
    }
    window.addEventListener("mousedown", onBegin, true);
    window.addEventListener("mouseup", onRelease, true);
    window.addEventListener("click", onBegin, true);
    window.addEventListener("click", onClick);
    const stopEscape = onEscape(report, isDialog);
    return () => {
      for (const element of roots) {
        element.removeEventListener("click", listen);
      }
      window.removeEventListener("mousedown", onBegin, true);
      window.removeEventListener("mouseup", onRelease, true);
      window.removeEventListener("click", onBegin, true);
      window.removeEventListener("click", onClick);
      stopEscape();
    };
  }, [latest, isListening, isDialog]);
}
