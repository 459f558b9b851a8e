import { canUseDOM } from "./dom.ts";

const POINTER = "pointerfocus";
const UTILITY = "utilityfocus";
const POINTER_EVENTS = ["mousedown", "mouseup", "pointerdown", "pointerup"];
/** How long after a press a change of focus still counts as its doing. */
const POINTER_TIME = 600;

/** Keeps on the body whether the last change of focus came from a pointer; focus rings ask for it. */
export class PointerFocus {
  static create(): PointerFocus {
    return new PointerFocus();
  }

  private isPointer = false;
  private timeoutId = 0;

  constructor() {
    window.addEventListener("blur", this.onBlur);
    document.addEventListener("keydown", this.onKeyDown, true);
    document.addEventListener("focusin", this.onFocus, true);
    for (const name of POINTER_EVENTS) {
      document.addEventListener(name, this.onPointerCall, true);
    }
    const { body, documentElement } = document;
    if (!body.classList.contains(POINTER) && !documentElement.classList.contains(POINTER)) {
      body.classList.add(UTILITY);
    }
  }

  dispose(): void {
    window.removeEventListener("blur", this.onBlur);
    document.removeEventListener("keydown", this.onKeyDown, true);
    document.removeEventListener("focusin", this.onFocus, true);
    for (const name of POINTER_EVENTS) {
      document.removeEventListener(name, this.onPointerCall, true);
    }
    document.body.classList.remove(POINTER, UTILITY);
  }

  onPointerCall = (): void => {
    this.isPointer = true;
    clearTimeout(this.timeoutId);
    this.timeoutId = window.setTimeout(() => {
      this.isPointer = false;
    }, POINTER_TIME);
  };

  onKeyDown = (): void => {
    clearTimeout(this.timeoutId);
    this.isPointer = false;
  };

  onFocus = (): void => {
    document.body.classList.add(this.isPointer ? POINTER : UTILITY);
    document.body.classList.remove(this.isPointer ? UTILITY : POINTER);
  };

  onBlur = (): void => {
    window.addEventListener("focus", this.setIsPointerOnTabFocus, true);
  };

  /** Coming back to the window focuses an element again: the way it was focused stays. */
  setIsPointerOnTabFocus = (): void => {
    window.removeEventListener("focus", this.setIsPointerOnTabFocus, true);
    if (document.body?.classList.contains(POINTER)) {
      this.isPointer = true;
      setTimeout(() => {
        this.isPointer = false;
      });
    }
  };
}

let isStarted = false;

/** One marker for the page, from the time it has a body. */
export function startPointerFocus(): void {
  if (isStarted || !canUseDOM()) {
    return;
  }
  isStarted = true;
  const create = () => void PointerFocus.create();
  if (document.readyState === "loading") {
    document.addEventListener("DOMContentLoaded", create, { once: true });
  } else {
    setTimeout(create);
  }
}
