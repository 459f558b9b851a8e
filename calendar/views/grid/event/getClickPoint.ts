import type { MouseEvent } from "react";

/** Where on the page somebody has clicked; a key presses the middle of the element. */
export function getClickPoint({ detail, pageX, pageY, currentTarget }: MouseEvent<HTMLElement>) {
  if (detail > 0) {
    return { left: pageX, top: pageY };
  }
  const { left, top, width, height } = currentTarget.getBoundingClientRect();
  return { left: left + width / 2 + window.scrollX, top: top + height / 2 + window.scrollY };
}
