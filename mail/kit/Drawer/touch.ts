/** For tests: a finger's place, by number and position. */
export type Finger = [identifier: number, x: number, y: number];

/** Sends a touch event that happened at `time`; `fingers` are those that it is about. */
export function sendTouch(
  type: "touchstart" | "touchmove" | "touchend" | "touchcancel",
  target: Element,
  time: number,
  ...fingers: Finger[]
): TouchEvent {
  const changedTouches = fingers.map(
    ([identifier, clientX, clientY]) => new Touch({ identifier, target, clientX, clientY }),
  );
  const event = new TouchEvent(type, { bubbles: true, cancelable: true, changedTouches });
  Object.defineProperty(event, "timeStamp", { value: 1000 + time });
  target.dispatchEvent(event);
  return event;
}
