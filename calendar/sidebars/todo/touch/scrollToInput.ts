import type { FocusEvent } from "react";

/** By then the phone's keyboard has come or gone. */
export const KEYBOARD_DELAY = 300;

/** Brings the input that is being written in above the keyboard. */
export function scrollToInput({ target }: FocusEvent<HTMLElement>): void {
  window.setTimeout(
    () => target.scrollIntoView({ behavior: "smooth", block: "nearest" }),
    KEYBOARD_DELAY,
  );
}
