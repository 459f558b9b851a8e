import { onVisibilityChange } from "../../core/bridge/onVisibilityChange.ts";

/**
 * Calls back while there is still time to send something. Hosts take a hidden page away without a
 * further word, and older Safaris close one that they never called hidden.
 */
export function onPageLeave(callback: () => void): () => void {
  const stopWatching = onVisibilityChange((isHidden) => isHidden && callback());
  window.addEventListener("pagehide", callback);
  return () => {
    stopWatching();
    window.removeEventListener("pagehide", callback);
  };
}
