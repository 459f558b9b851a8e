import { canUseDOM } from "./dom.ts";
import { isIOS } from "./isIOS.ts";
import "./clickEvent.css";

/** Lets a press on any part of the page close what is open, which iOS would not report. */
export function startClickEvent(): void {
  if (canUseDOM() && isIOS()) {
    document.body.classList.add("click-event");
  }
}
