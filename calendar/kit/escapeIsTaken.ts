import { Keys } from "../../mail/kit/core/keys.ts";
import { OverlayManager } from "../../mail/kit/Overlay/OverlayManager.ts";

let listeners = 0;
let lastEscape: Event | undefined;

/** Hears Escape on behalf of an open layer, until the returned function is called. */
export function onEscape(callback: (event: KeyboardEvent) => void): () => void {
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.keyCode === Keys.ESC) {
      lastEscape = event;
      callback(event);
    }
  };
  window.addEventListener("keydown", onKeyDown);
  listeners += 1;
  return () => {
    window.removeEventListener("keydown", onKeyDown);
    listeners -= 1;
  };
}

/**
 * Whether an Escape is meant for a popup, a list or a dialog: one is open, or this very key has
 * just closed it. Screens that close by Escape themselves leave such a key alone.
 */
export function escapeIsTaken(event: Event): boolean {
  return (
    listeners > 0 ||
    event === lastEscape ||
    Boolean(OverlayManager.getInstance().getTopOverlayOptions()?.onClose)
  );
}
