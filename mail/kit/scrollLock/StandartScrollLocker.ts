import { getScrollBarGap, type InlineStyle, isRootHTMLElement, setStyle } from "./scroll.ts";

interface LockState {
  count: number;
  initialStyle: InlineStyle;
}

const locks = new WeakMap<HTMLElement, LockState>();

/** The width that the content would gain when the scroll bar goes. */
function getScrollbarSize(element: HTMLElement): number {
  const hasScrollBar =
    (isRootHTMLElement(element) && window.innerWidth > document.documentElement.clientWidth) ||
    element.scrollHeight > element.clientHeight ||
    getComputedStyle(element).overflowY.includes("scroll");
  return hasScrollBar ? getScrollBarGap() : 0;
}

/** Hides what an element could scroll to. Locks are counted: the last unlock gives it back. */
export const StandartScrollLocker = {
  lock(element: HTMLElement): void {
    const state = locks.get(element);
    if (state) {
      state.count += 1;
      return;
    }
    const padding = Number.parseInt(getComputedStyle(element).paddingRight, 10) || 0;
    const initialStyle = setStyle(element, {
      paddingRight: `${padding + getScrollbarSize(element)}px`,
      overflow: "hidden",
      overflowX: "hidden",
      overflowY: "hidden",
    });
    locks.set(element, { count: 1, initialStyle });
  },

  unlock(element: HTMLElement): void {
    const state = locks.get(element);
    if (!state) {
      return;
    }
    state.count -= 1;
    if (state.count === 0) {
      setStyle(element, state.initialStyle);
      locks.delete(element);
    }
  },
};
