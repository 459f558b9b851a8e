/*
 * Places a popup in the middle of the window and moves it while its header is held by the mouse.
 * The position lives only in the element's transform, not in React's state, so following the mouse
 * renders nothing; the state tells merely whether a drag is going on. Listeners for moving and
 * releasing stand on the window just for the time of a drag.
 */
import { clamp } from "es-toolkit";
import { type RefObject, useLayoutEffect, useState } from "react";
import { styleSize } from "../../common/styleVariables.ts";

type Box = RefObject<HTMLElement | null>;

function place({ current }: Box, left: number, top: number): void {
  if (current) {
    current.style.transform = `translate(${Math.round(left)}px, ${Math.round(top)}px)`;
  }
}

function center(popup: Box, header: HTMLElement): void {
  const { offsetWidth = 0 } = popup.current ?? {};
  const height = styleSize("event_createFormMiniMaxHeight") + header.offsetHeight;
  // The height comes from the style's limit, not from the popup, so later growth doesn't shift it.
  // With a window of 900 and a height of 600 the top is 150; in a lower window than the popup it
  // stays 0 and the header can be reached.
  const top = Math.max(0, (window.innerHeight - height) / 2);
  place(popup, (window.innerWidth - offsetWidth) / 2, top);
}

/** Lets a popup be moved by its header, within the window and off the calendar's frame. */
export function useDraggedPopup(popup: Box, header: Box): boolean {
  const [isDragging, setIsDragging] = useState(false);

  // A layout effect runs before the browser paints, so the popup isn't seen in the corner first.
  useLayoutEffect(() => {
    const handle = header.current;
    if (!handle) {
      return undefined;
    }
    center(popup, handle);
    const page = document.documentElement;
    let width = page.clientWidth;
    const centerWhenTurned = () => {
      // A keyboard on the screen changes the height alone.
      if (page.clientWidth !== width) {
        width = page.clientWidth;
        center(popup, handle);
      }
    };
    // Where in the header the mouse took hold. Without it the popup's corner would jump to the
    // pointer.
    let grip = { x: 0, y: 0 };

    const follow = ({ clientX, clientY }: MouseEvent) => {
      // The header's size sets the limits: the popup's lower part may leave the window, its handle
      // may not.
      const { offsetWidth, offsetHeight } = handle;
      place(
        popup,
        clamp(clientX - grip.x, styleSize("aside_width") + 1, window.innerWidth - offsetWidth),
        clamp(
          clientY - grip.y,
          styleSize("page_headerHeight") + 1,
          window.innerHeight - offsetHeight,
        ),
      );
    };
    const stop = () => {
      window.removeEventListener("mousemove", follow);
      window.removeEventListener("mouseup", stop);
      setIsDragging(false);
    };
    const start = (event: MouseEvent) => {
      if (event.target instanceof Element && event.target.closest("button")) {
        return;
      }
      // Otherwise the browser would begin to select text along the way.
      event.preventDefault();
      const { left, top } = handle.getBoundingClientRect();
      grip = { x: event.clientX - left, y: event.clientY - top };
      // On the window, since a quick mouse leaves the header behind.
      window.addEventListener("mousemove", follow);
      window.addEventListener("mouseup", stop);
      setIsDragging(true);
    };

    window.addEventListener("resize", centerWhenTurned);
    handle.addEventListener("mousedown", start);
    return () => {
      window.removeEventListener("resize", centerWhenTurned);
      handle.removeEventListener("mousedown", start);
      // Closing the popup in the middle of a drag must take the window's listeners along, too.
      stop();
    };
  }, [popup, header]);

  return isDragging;
}
