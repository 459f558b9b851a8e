import { isSecondPress, notePress, type Press, readPress } from "../../shared/lastPress.ts";
import { isClickForOther, stopsScrolling } from "./latestEvents.ts";
import type { TapOptions } from "./Tappable.tsx";

const MOVE_THRESHOLD = 100;
const PRESS_DELAY = 1000;
/** A browser may send the click of a touch this much later. */
const GHOST_CLICK_TIME = 500;

interface HeldTouch extends Press {
  scrollOffsets: string;
}

/**
 * Tells taps from scrolls and reports them until the returned function is called. Without touches
 * only clicks and keys count, and a touch counts as the click that the browser makes of it.
 */
export function recogniseTaps(
  element: HTMLElement,
  readOptions: () => TapOptions,
  withTouches: boolean,
): () => void {
  const removers: (() => void)[] = [];
  let held: HeldTouch | undefined;
  let pressTimer: number | undefined;
  let touchedAt = Number.NEGATIVE_INFINITY;

  function listen<Name extends keyof HTMLElementEventMap>(
    name: Name,
    listener: (event: HTMLElementEventMap[Name]) => void,
    passive = false,
  ): void {
    element.addEventListener(name, listener, { passive });
    removers.push(() => element.removeEventListener(name, listener));
  }

  function claim(event: Event): void {
    const { preventDefault, stopPropagation } = readOptions();
    if (preventDefault && event.cancelable) {
      event.preventDefault();
    }
    if (stopPropagation) {
      event.stopPropagation();
    }
  }

  function letGo(): void {
    held = undefined;
    window.clearTimeout(pressTimer);
    element.removeAttribute("data-pressed");
  }

  listen("click", (event) => {
    claim(event);
    const { disabled, onTap } = readOptions();
    const isGhost = event.timeStamp - touchedAt <= GHOST_CLICK_TIME;
    if (!disabled && !isGhost && !isClickForOther(element, event)) {
      onTap?.(event);
    }
  });

  listen("keydown", (event) => {
    const isTapKey = event.key === "Enter" || event.key === " ";
    const clicksByItself = element.matches("a[href], button");
    if (isTapKey && event.target === element && !event.repeat && !clicksByItself) {
      event.preventDefault();
      element.click();
    }
  });

  if (withTouches) {
    // Scrolling waits for listeners that may prevent it.
    const isPassive = !readOptions().preventDefault;

    listen(
      "touchstart",
      (event) => {
        claim(event);
        letGo();
        const touch = event.touches[0];
        const { disabled, onPress, pressDelay = PRESS_DELAY } = readOptions();
        if (!touch || event.touches.length > 1 || disabled || stopsScrolling(event)) {
          return;
        }
        const press = readPress(event, touch);
        if (isSecondPress(press)) {
          return;
        }
        held = { ...press, scrollOffsets: readScrollOffsets(element) };
        element.setAttribute("data-pressed", "");
        if (onPress) {
          pressTimer = window.setTimeout(() => {
            letGo();
            onPress(event);
          }, pressDelay);
        }
      },
      isPassive,
    );

    listen(
      "touchmove",
      (event) => {
        claim(event);
        if (held && hasMoved(held, event.changedTouches[0], readOptions())) {
          letGo();
        }
      },
      isPassive,
    );

    listen("touchend", (event) => {
      claim(event);
      touchedAt = event.timeStamp;
      const options = readOptions();
      const touch = held;
      const isTap =
        touch &&
        !hasMoved(touch, event.changedTouches[0], options) &&
        touch.scrollOffsets === readScrollOffsets(element);
      letGo();
      if (isTap) {
        // The click would hit whatever the tap has put in this place; only links live from theirs.
        if (!element.matches("a[href]")) {
          event.preventDefault();
          notePress({ ...touch, time: event.timeStamp });
        }
        options.onTap?.(event);
      }
    });

    listen("touchcancel", (event) => {
      claim(event);
      letGo();
    });
    listen("mousedown", claim);
    listen("mouseup", claim);
  }

  return () => {
    letGo();
    for (const remove of removers) {
      remove();
    }
  };
}

function hasMoved(
  from: HeldTouch,
  touch: Touch | undefined,
  { moveThreshold = MOVE_THRESHOLD }: TapOptions,
): boolean {
  // Whole pixels: no finger lies quite still.
  return (
    !touch ||
    Math.floor(Math.abs(touch.clientX - from.x)) > moveThreshold ||
    Math.floor(Math.abs(touch.clientY - from.y)) > moveThreshold
  );
}

function readScrollOffsets(element: HTMLElement): string {
  const offsets: number[] = [];
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    offsets.push(parent.scrollLeft, parent.scrollTop);
  }
  return offsets.join();
}
