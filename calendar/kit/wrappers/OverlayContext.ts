import { createContext } from "react";

interface OverlayContextValue {
  /** A dialog stands in front now. */
  overlayToBack?: () => void;
  /** No dialog does any more. */
  overlayToFront?: () => void;
}

/** Filled by what keeps the sidebars: a sidebar leaves Escape to the dialog in front of it. */
export const OverlayContext = createContext<OverlayContextValue>({});
