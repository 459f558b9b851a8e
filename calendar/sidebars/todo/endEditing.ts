import { flushSync } from "react-dom";

/** Saves what is being written, and draws it so: the next draft takes the place of the last one. */
export function endEditing(): void {
  const { activeElement } = document;
  if (activeElement instanceof HTMLInputElement) {
    flushSync(() => activeElement.blur());
  }
}
