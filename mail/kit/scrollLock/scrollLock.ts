import { canUseDOM } from "../core/dom.ts";
import { isIOS } from "../core/isIOS.ts";
import { StandartScrollLocker } from "./StandartScrollLocker.ts";
import { TouchScrollLocker } from "./TouchScrollLocker.ts";

/** Keeps a container, or the page when none is given, from scrolling until as many unlocks follow. */
export function lock(container?: HTMLElement | null): void {
  if (!canUseDOM()) {
    return;
  }
  const element = container ?? document.body;
  StandartScrollLocker.lock(element);
  if (isIOS()) {
    TouchScrollLocker.lock(element);
  }
}

export function unlock(container?: HTMLElement | null): void {
  if (!canUseDOM()) {
    return;
  }
  const element = container ?? document.body;
  StandartScrollLocker.unlock(element);
  if (isIOS()) {
    TouchScrollLocker.unlock(element);
  }
}
