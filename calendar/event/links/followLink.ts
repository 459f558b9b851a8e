import type { SyntheticEvent } from "react";
import { appHistory } from "../../core/router/appHistory.ts";

const isPlainClick = ({ nativeEvent }: SyntheticEvent): boolean =>
  !(nativeEvent instanceof MouseEvent) ||
  (nativeEvent.button === 0 &&
    !nativeEvent.metaKey &&
    !nativeEvent.altKey &&
    !nativeEvent.ctrlKey &&
    !nativeEvent.shiftKey);

/** Moves within the calendar; into another tab or window the browser leads by itself. */
export function followLink(event: SyntheticEvent, address: string): void {
  if (!event.defaultPrevented && isPlainClick(event)) {
    event.preventDefault();
    appHistory.push(address);
  }
}
