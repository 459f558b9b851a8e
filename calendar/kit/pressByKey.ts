import type { KeyboardEvent } from "react";

/** For what is a button by its role alone: browsers press only their own by keys. */
export function pressByKey(event: KeyboardEvent<HTMLElement>): void {
  if (event.key === "Enter" || event.key === " ") {
    // Space would scroll the page, and either would go into a field that takes the focus now.
    event.preventDefault();
    if (!event.repeat) {
      event.currentTarget.click();
    }
  }
}
