import { Keys } from "../../mail/kit/core/keys.ts";
import { OverlayManager } from "../../mail/kit/Overlay/OverlayManager.ts";

interface Listener {
  callback: (event: KeyboardEvent) => void;
  isDialog: boolean;
}

/** In the order in which their layers have opened. */
let listeners: readonly Listener[] = [];
let lastEscape: Event | undefined;

function onKeyDown(event: KeyboardEvent): void {
  if (event.keyCode === Keys.ESC) {
    lastEscape = event;
    // What lies under a dialog's veil stays open, with what was typed there.
    const dialog = listeners.map(({ isDialog }) => isDialog).lastIndexOf(true);
    for (const { callback } of listeners.slice(Math.max(dialog, 0))) {
      callback(event);
    }
  }
}

/** Hears Escape on behalf of an open layer, until the returned function is called. */
export function onEscape(callback: Listener["callback"], isDialog = false): () => void {
  const listener = { callback, isDialog };
  listeners = [...listeners, listener];
  window.addEventListener("keydown", onKeyDown);
  return () => {
    listeners = listeners.filter((other) => other !== listener);
    if (listeners.length === 0) {
      window.removeEventListener("keydown", onKeyDown);
    }
  };
}

/**
 * Whether an Escape is meant for a popup, a list or a dialog: one is open, or this very key has
 * just closed it. Screens that close by Escape themselves leave such a key alone.
 */
export function escapeIsTaken(event: Event): boolean {
  return (
    listeners.length > 0 ||
    event === lastEscape ||
    Boolean(OverlayManager.getInstance().getTopOverlayOptions()?.onClose)
  );
}
