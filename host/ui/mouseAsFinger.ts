type View = Window & typeof globalThis;

/** Milliseconds after which a press is no tap. */
const LONG_PRESS = 500;

/** On a desktop without a touch screen the mouse plays the finger, since the pages are made for one. */
export function mouseAsFinger(view: View): void {
  if ("ontouchstart" in window) {
    return;
  }
  // The page looks for this when it starts.
  Object.assign(view, { ontouchstart: null });
  let touched: EventTarget | null = null;
  let isHandled = false;
  let pressTime = 0;

  const touch = (type: string, event: MouseEvent) => {
    if (!touched) {
      return;
    }
    const { clientX, clientY, pageX, pageY, screenX, screenY } = event;
    const points = { clientX, clientY, pageX, pageY, screenX, screenY };
    const finger = { identifier: 0, target: touched, ...points };
    const down = type === "touchend" ? [] : [finger];
    // Not every desktop browser lets scripts make an event of touches.
    const touchEvent = Object.assign(
      new view.Event(type, { bubbles: true, cancelable: true, composed: true }),
      { touches: down, targetTouches: down, changedTouches: [finger] },
    );
    isHandled = !touched.dispatchEvent(touchEvent) || isHandled;
  };

  const listen = (type: "mousedown" | "mousemove" | "mouseup", handle: (e: MouseEvent) => void) =>
    view.addEventListener(
      type,
      (event) => {
        event.stopImmediatePropagation();
        handle(event);
      },
      true,
    );
  listen("mousedown", (event) => {
    touched = event.target;
    isHandled = false;
    pressTime = event.timeStamp;
    touch("touchstart", event);
  });
  listen("mousemove", (event) => touch("touchmove", event));
  listen("mouseup", (event) => {
    touch("touchend", event);
    isHandled ||= event.timeStamp - pressTime > LONG_PRESS;
    touched = null;
  });
  // As after a real touch: no click when it was long or the page has dealt with it.
  view.addEventListener(
    "click",
    (event) => {
      if (isHandled && event.detail > 0) {
        event.preventDefault();
        event.stopImmediatePropagation();
      }
    },
    true,
  );
}
