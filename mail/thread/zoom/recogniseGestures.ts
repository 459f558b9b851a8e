/*
 * Tells taps, double taps, swipes, pinches and one-finger moves apart in the raw touch events of
 * one element. A start records where and when a lone finger came down; moves are passed on as they
 * come, and the end is compared with the start. The raw start and end handlers run before any
 * gesture derived from the same event.
 */
import { type Point, touchMid, touchPos } from "./geometry.ts";

export type Direction = "left" | "right" | "up" | "down";
export type TouchHandler = (event: TouchEvent) => void;

interface GestureHandlers {
  touchStart: TouchHandler;
  touchEnd: TouchHandler;
  /** `factor`: the fingers' distance relative to the one at which both had come down. */
  pinch(event: TouchEvent, factor: number): void;
  /** One finger moves. */
  pressMove: TouchHandler;
  doubleTap: TouchHandler;
  swipe(direction: Direction): void;
  tap?: TouchHandler | undefined;
  /** A tap after which no second one came. */
  singleTap?: TouchHandler | undefined;
}

/**
 * Times are in milliseconds, distances in CSS pixels. What falls between the limits of tap and
 * swipe, such as 20 px in 100 ms, is neither.
 */
const TAP_TIME = 250;
const TAP_TOLERANCE = 10;
const DOUBLE_TAP_TIME = 300;
const DOUBLE_TAP_TOLERANCE = 30;
const SWIPE_TIME = 300;
const SWIPE_DISTANCE = 30;

const distance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

/**
 * Gives 0 with fewer than two fingers, which `onMove` takes as no pinch, so it never divides by 0.
 */
function fingersDistance({ touches: [first, second] }: TouchEvent): number {
  return first && second ? distance(touchPos(first), touchPos(second)) : 0;
}

function directionOf(from: Point, to: Point): Direction {
  const [x, y] = [to.x - from.x, to.y - from.y];
  // A tie counts as horizontal. From (100, 50) to (60, 70) it is -40 against 20, so left.
  if (Math.abs(x) >= Math.abs(y)) {
    return x < 0 ? "left" : "right";
  }
  return y < 0 ? "up" : "down";
}

/** Watches the touches on an element until the returned function is called. */
export function recogniseGestures(element: HTMLElement, handlers: GestureHandlers): () => void {
  let start: Point & { time: number } = { x: 0, y: 0, time: 0 };
  let lastTap: typeof start | undefined;
  let isOneFinger = false;
  let pinchDistance = 0;
  let singleTapTimeout: ReturnType<typeof setTimeout> | undefined;

  const onStart = (event: TouchEvent) => {
    // Stays false after a second finger has come until a touch starts alone again: the last finger
    // of a pinch makes no tap or swipe.
    isOneFinger = event.touches.length === 1;
    if (isOneFinger) {
      start = { ...touchMid(event.touches), time: event.timeStamp };
    }
    pinchDistance = fingersDistance(event);
    handlers.touchStart(event);
  };

  const onMove = (event: TouchEvent) => {
    if (event.touches.length === 1) {
      handlers.pressMove(event);
    } else if (pinchDistance) {
      // Two fingers belong to the pinch; a native scroll that has begun cannot be stopped.
      if (event.cancelable) {
        event.preventDefault();
      }
      handlers.pinch(event, fingersDistance(event) / pinchDistance);
    }
  };

  const onTap = (event: TouchEvent, end: typeof start) => {
    handlers.tap?.(event);
    clearTimeout(singleTapTimeout);
    if (
      lastTap &&
      end.time - lastTap.time <= DOUBLE_TAP_TIME &&
      distance(lastTap, end) <= DOUBLE_TAP_TOLERANCE
    ) {
      // Forgotten, so that a third quick tap begins a new pair instead of completing a second
      // double tap.
      lastTap = undefined;
      handlers.doubleTap(event);
      return;
    }
    lastTap = end;
    singleTapTimeout = setTimeout(() => handlers.singleTap?.(event), DOUBLE_TAP_TIME);
  };

  const onEnd = (event: TouchEvent) => {
    pinchDistance = fingersDistance(event);
    handlers.touchEnd(event);
    if (!isOneFinger || event.type === "touchcancel") {
      return;
    }
    const end = { ...touchMid(event.changedTouches), time: event.timeStamp };
    const [time, moved] = [end.time - start.time, distance(start, end)];
    if (moved <= TAP_TOLERANCE && time <= TAP_TIME) {
      onTap(event, end);
    } else if (moved >= SWIPE_DISTANCE && time <= SWIPE_TIME) {
      handlers.swipe(directionOf(start, end));
    }
  };

  // Moves alone are registered as not passive, since `preventDefault` has no effect in a passive
  // listener.
  const listeners = [
    ["touchstart", onStart, { passive: true }],
    ["touchmove", onMove, { passive: false }],
    ["touchend", onEnd, { passive: true }],
    ["touchcancel", onEnd, { passive: true }],
  ] as const;
  for (const [name, listener, options] of listeners) {
    element.addEventListener(name, listener, options);
  }
  return () => {
    // A single tap that still waits for its second would otherwise fire after the listeners are
    // gone.
    clearTimeout(singleTapTimeout);
    for (const [name, listener] of listeners) {
      element.removeEventListener(name, listener);
    }
  };
}
