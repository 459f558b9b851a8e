import { canUseDOM } from "../core/dom.ts";
import { noop } from "../core/noop.ts";

export function isRootHTMLElement(node: Node): boolean {
  return node === document.body || node === document.documentElement;
}

/** Inline values by the names that scripts use, such as `paddingRight`. */
export type InlineStyle = Readonly<Record<string, string>>;

/** Gives back what was there before: set in its turn, it undoes the call. */
export function setStyle(element: HTMLElement, style: InlineStyle): InlineStyle {
  const previous: Record<string, string> = {};
  for (const name of Object.keys(style)) {
    previous[name] = Reflect.get(element.style, name);
  }
  Object.assign(element.style, style);
  return previous;
}

/** The element itself, or the nearest one around it, that scrolls what does not fit. */
export function getScrollParent(node: Element): Element {
  let element: Element | null = node;
  while (element) {
    const { overflow, overflowX, overflowY } = getComputedStyle(element);
    const { scrollHeight, clientHeight, scrollWidth, clientWidth } = element;
    const fits = scrollHeight <= clientHeight && scrollWidth <= clientWidth;
    if (!fits && /auto|scroll/.test(overflow + overflowX + overflowY)) {
      return element;
    }
    element = element.parentElement;
  }
  return document.documentElement;
}

/** Whether listeners can say that they never stop the browser's own doing. */
export function isPassiveEventsSupported(): boolean {
  if (!canUseDOM()) {
    return false;
  }
  let isSupported = false;
  const options = {
    get passive() {
      isSupported = true;
      return true;
    },
  };
  try {
    window.addEventListener("testPassive", noop, options);
    window.removeEventListener("testPassive", noop);
  } catch {
    // Then it is not supported.
  }
  return isSupported;
}

let scrollBarGap: number | undefined;

function measureScrollBarGap(): number {
  const box = document.createElement("div");
  const child = document.createElement("div");
  box.style.cssText =
    "position: absolute; top: 0; left: 0; width: 200px; height: 150px; visibility: hidden; pointer-events: none; overflow: hidden";
  child.style.cssText = "width: 100%; height: 200px";
  box.appendChild(child);
  document.body.appendChild(box);
  const full = child.offsetWidth;
  box.style.overflow = "scroll";
  const rest = child.offsetWidth === full ? box.clientWidth : child.offsetWidth;
  box.remove();
  return full - rest;
}

/** The room that a scroll bar takes beside the content, in pixels. */
export function getScrollBarGap(): number {
  if (!canUseDOM()) {
    return 0;
  }
  scrollBarGap ??= measureScrollBarGap();
  return scrollBarGap;
}
