import { type Touch, type TouchEvent, useRef, useState } from "react";

interface Point {
  x: number;
  y: number;
}

/** One finger's way so far; the same record from its touch to its leave. */
export interface DragState<Data> {
  first: boolean;
  last: boolean;
  startTime: number;
  /** Milliseconds until the latest move. */
  elapsedTime: number;
  initialPosition: Point;
  previousPosition: Point | undefined;
  currentPosition: Point;
  movement: Point;
  /** What the latest move added. */
  delta: Point;
  /** Of the latest move, in pixels per millisecond. */
  velocity: Point;
  event: TouchEvent<HTMLElement>;
  /** The caller's own notes. */
  data: Partial<Data>;
}

const toPoint = ({ clientX, clientY }: Touch): Point => ({ x: clientX, y: clientY });

const subtract = (to: Point, from: Point): Point => ({ x: to.x - from.x, y: to.y - from.y });

/** Nothing moved in no time counts as rest. */
const divide = ({ x, y }: Point, time: number): Point => ({ x: x / time || 0, y: y / time || 0 });

function findTouch({ changedTouches }: TouchEvent, identifier: number): Touch | undefined {
  for (let index = 0; index < changedTouches.length; index++) {
    if (changedTouches[index]?.identifier === identifier) {
      return changedTouches[index];
    }
  }
  return undefined;
}

function start<Data>(event: TouchEvent<HTMLElement>, touch: Touch): DragState<Data> {
  const position = toPoint(touch);
  const rest = { x: 0, y: 0 };
  return {
    first: true,
    last: false,
    startTime: event.timeStamp,
    elapsedTime: 0,
    initialPosition: position,
    previousPosition: undefined,
    currentPosition: position,
    movement: rest,
    delta: rest,
    velocity: rest,
    event,
    data: {},
  };
}

function move<Data>(state: DragState<Data>, event: TouchEvent<HTMLElement>, touch: Touch): void {
  const elapsedTime = event.timeStamp - state.startTime;
  state.first = false;
  state.previousPosition = state.currentPosition;
  state.currentPosition = toPoint(touch);
  state.movement = subtract(state.currentPosition, state.initialPosition);
  state.delta = subtract(state.currentPosition, state.previousPosition);
  state.velocity = divide(state.delta, elapsedTime - state.elapsedTime);
  state.elapsedTime = elapsedTime;
}

type Listener<Data> = (state: DragState<Data>) => void;

/** Follows one finger from its touch on and tells of every event of it. */
function createTouchHandler<Data>(onStateChange: Listener<Data>) {
  let identifier = -1;
  let state: DragState<Data> | undefined;

  return (event: TouchEvent<HTMLElement>): void => {
    // What is drawn elsewhere hands its events on too, but lies outside.
    if (!(event.target instanceof Node && event.currentTarget.contains(event.target))) {
      return;
    }
    if (event.type === "touchstart") {
      const touch = event.changedTouches[0];
      // A finger whose element left the page never tells that it is gone.
      const isFree = !state || event.touches.length === 1;
      if (touch && event.changedTouches.length === 1 && isFree) {
        identifier = touch.identifier;
        state = start(event, touch);
        onStateChange(state);
      }
      return;
    }
    const touch = findTouch(event, identifier);
    if (!state || !touch) {
      return;
    }
    const current = state;
    current.event = event;
    if (event.type === "touchmove") {
      move(current, event, touch);
    } else {
      current.first = false;
      current.last = true;
      state = undefined;
    }
    onStateChange(current);
  };
}

/** The touch handlers of an element whose dragging `onStateChange` hears of. */
export function useDrag<Data>(onStateChange?: Listener<Data>) {
  const latest = useRef(onStateChange);
  latest.current = onStateChange;
  const [dragProps] = useState(() => {
    const onTouch = createTouchHandler<Data>((state) => latest.current?.(state));
    return {
      onTouchStart: onTouch,
      onTouchMove: onTouch,
      onTouchEnd: onTouch,
      onTouchCancel: onTouch,
    };
  });
  return { dragProps };
}
