import { useEffect } from "react";
import { startPointerFocus } from "../../../../mail/kit/core/pointerFocus.ts";

/** Draws nothing; the page's root holds it, so that focus marks show for the keyboard alone. */
export function Pointerfocus() {
  useEffect(startPointerFocus, []);
  return null;
}
Pointerfocus.displayName = "pointerfocus";
