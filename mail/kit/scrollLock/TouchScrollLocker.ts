/*
 * Stops fingers from scrolling the page by cancelling touch moves on the document. The start of a
 * touch finds the scrolling area under the finger, each move is cancelled unless that area can
 * still take it, and the end forgets the area. The variables below are shared by all locks: the
 * first lock stores the page's position and adds the listeners, the last unlock removes them and
 * scrolls back. Elements other than the body or the root element are ignored.
 */
import { getScrollParent, isPassiveEventsSupported, isRootHTMLElement } from "./scroll.ts";

let count = 0;
let scrollX = 0;
let scrollY = 0;
/** What the finger may scroll: an area inside the page, never the page. */
let scrollable: Element | undefined;
let lastY = 0;

function onTouchStart({ changedTouches }: TouchEvent): void {
  const touch = changedTouches[0];
  // Events that report several changed touches, such as a pinch, are let through here and in
  // `onTouchMove`.
  if (!touch || changedTouches.length > 1 || !(touch.target instanceof Element)) {
    return;
  }
  const parent = getScrollParent(touch.target);
  scrollable = isRootHTMLElement(parent) ? undefined : parent;
  lastY = touch.pageY;
}

function onTouchMove(event: TouchEvent): void {
  const touch = event.changedTouches[0];
  if (!touch || event.changedTouches.length > 1) {
    return;
  }
  if (!scrollable) {
    event.preventDefault();
    return;
  }
  const { scrollTop, scrollHeight, clientHeight } = scrollable;
  // `pageY` grows as the finger goes down, which pulls the content towards its top. At `scrollTop`
  // 0 a move from 50 to 60 is cancelled, one from 50 to 40 is not.
  const isPulledAtTop = scrollTop <= 0 && touch.pageY > lastY;
  // The lower end mirrors this: content of 500 in a height of 100 ends at `scrollTop` 400, where
  // moves upwards are cancelled.
  const isPushedAtBottom = scrollTop >= scrollHeight - clientHeight && touch.pageY < lastY;
  // At its ends an area would hand the movement on to the page.
  if (isPulledAtTop || isPushedAtBottom) {
    event.preventDefault();
  }
  lastY = touch.pageY;
}

function onTouchEnd(): void {
  scrollable = undefined;
}

/**
 * Browsers may take touch listeners on the document as passive, and `preventDefault` has no effect
 * in those. Where options are not supported an object would be read as a true capture flag, and
 * the removal below, which passes none, would miss the listener.
 */
const getListenerOptions = () => (isPassiveEventsSupported() ? { passive: false } : undefined);

/** Keeps fingers from scrolling the page, where hidden overflow does not. */
export const TouchScrollLocker = {
  lock(element: Element): void {
    if (!isRootHTMLElement(element)) {
      return;
    }
    count += 1;
    if (count === 1) {
      scrollX = window.scrollX;
      scrollY = window.scrollY;
      const options = getListenerOptions();
      document.addEventListener("touchstart", onTouchStart, options);
      document.addEventListener("touchmove", onTouchMove, options);
      document.addEventListener("touchend", onTouchEnd, options);
    }
  },

  unlock(element: Element): void {
    // The check for zero keeps a surplus unlock from making the count negative, after which the
    // next lock would not add the listeners.
    if (!isRootHTMLElement(element) || count === 0) {
      return;
    }
    count -= 1;
    if (count === 0) {
      document.removeEventListener("touchstart", onTouchStart);
      document.removeEventListener("touchmove", onTouchMove);
      document.removeEventListener("touchend", onTouchEnd);
      window.scrollTo(scrollX, scrollY);
    }
  },
};
