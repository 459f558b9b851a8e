import { type RefObject, useEffect, useRef } from "react";
import { focusElement } from "../../mail/kit/core/focus.ts";

const isLost = (focused: Element | null) => !focused || focused === document.body;

/**
 * What opens by the keyboard takes the focus as soon as it is visible, and gives it back when it
 * closes. `shown` is true, or the name of what is shown in the element now.
 */
export function useKeyboardFocus(
  element: RefObject<HTMLElement | null>,
  shown: string | boolean | undefined,
): void {
  const last = useRef<typeof shown>(undefined);
  const opener = useRef<Element | null>(null);
  if (shown && shown !== last.current) {
    // Read while drawing: a field inside may take the focus at once.
    opener.current = document.activeElement;
  }
  last.current = shown;

  useEffect(() => {
    if (!shown || !document.body.classList.contains("utilityfocus")) {
      return undefined;
    }
    const before = opener.current;
    let box: HTMLElement | null = null;
    let request = 0;
    const take = () => {
      const { activeElement } = document;
      box = element.current;
      if (activeElement !== before && !isLost(activeElement)) {
        return;
      }
      if (box) {
        box.tabIndex = -1;
        box.style.outline = "none";
        focusElement(box, true);
      }
      if (!box || document.activeElement !== box) {
        request = requestAnimationFrame(take);
      }
    };
    take();
    return () => {
      cancelAnimationFrame(request);
      const { activeElement } = document;
      // Who has gone on to another field stays there.
      if (
        before instanceof HTMLElement &&
        (isLost(activeElement) || box?.contains(activeElement))
      ) {
        focusElement(before, true);
      }
    };
  }, [element, shown]);
}
