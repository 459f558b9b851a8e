import { events } from "./eventBus.ts";

const STARTS = ["mousedown", "touchstart"] as const;
const CANCELS = ["mousemove", "touchmove", "mouseup", "touchend"] as const;
/** A press that begins sooner after the last accepted one is ignored. */
const REPEAT_TIME = 1000;

/** Reports a link of a message body that is held down, for the native application's link menu. */
export class LinkLongTap {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private acceptedAt = Number.NEGATIVE_INFINITY;

  listen(body: Element): void {
    for (const name of STARTS) {
      body.addEventListener(name, this.onStart, { passive: true });
    }
    for (const name of CANCELS) {
      body.addEventListener(name, this.cancel, { passive: true });
    }
  }

  unlisten(body: Element): void {
    for (const name of STARTS) {
      body.removeEventListener(name, this.onStart);
    }
    for (const name of CANCELS) {
      body.removeEventListener(name, this.cancel);
    }
  }

  readonly cancel = (): void => clearTimeout(this.timer);

  private readonly onStart = (event: Event): void => {
    const { target, currentTarget } = event;
    if (!(target instanceof Node) || isMultiTouch(event)) {
      return;
    }
    for (let node: Node | null = target; node && node !== currentTarget; node = node.parentNode) {
      if (node instanceof HTMLAnchorElement) {
        this.accept(node.href);
        return;
      }
    }
  };

  private accept(url: string): void {
    const now = performance.now();
    if (now - this.acceptedAt < REPEAT_TIME) {
      return;
    }
    this.acceptedAt = now;
    this.cancel();
    // A second finger ends it, also when it comes down outside the body.
    document.addEventListener("touchstart", this.cancel, {
      capture: true,
      once: true,
      passive: true,
    });
    this.timer = setTimeout(() => events.emit("onLongTap", url), ThreadSettings.longTapTimeout);
  }
}

function isMultiTouch(event: Event): boolean {
  return "TouchEvent" in window && event instanceof TouchEvent && event.touches.length > 1;
}
