import type { GridUnit } from "../gridSettings.ts";
import type { PopupPlace } from "../popups/PopupStates.ts";

const anySide = [
  "right-center",
  "left-center",
  "right-top",
  "left-top",
  "right-bottom",
  "left-bottom",
  "top-center",
  "top-right",
  "top-left",
  "bottom-center",
  "bottom-right",
  "bottom-left",
] as const;

/** All-day items lie in the strip at the top of the week and day grids. */
const below = ["bottom-center", "bottom-left", "bottom-right"] as const;

/** Popups fill narrower windows. */
const POPUP_WIDTH = 500;

/**
 * Where the popup of a grid item stands: beside it, or at the pointer where a day fills the view. On a
 * phone there is no place beside them.
 */
export function getGridPopupTarget(
  item: "timed" | "allday",
  view: GridUnit,
  position: { left: number; top: number },
  anchor: HTMLElement,
): PopupPlace {
  if (window.innerWidth < POPUP_WIDTH) {
    const middle = { left: window.innerWidth / 2, top: position.top };
    return { directions: ["bottom-center", "top-center"], target: "position", position: middle };
  }
  const directions = item === "timed" || view === "month" ? anySide : below;
  return view === "day" ? { directions, target: "position", position } : { directions, anchor };
}
