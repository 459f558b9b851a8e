import type { TouchEvent } from "react";
import { stopsScrolling } from "../ui/latestEvents.ts";

const MOVE_TRESHOLD = 5;

/** When and where a touch began that may become a tap. */
export interface TouchStart {
  timeStamp: number;
  x: number;
  y: number;
}

export function touchStart(event: TouchEvent): TouchStart | undefined {
  const touch = event.touches[0];
  return touch && !stopsScrolling(event)
    ? { timeStamp: event.timeStamp, x: touch.clientX, y: touch.clientY }
    : undefined;
}

/** The finger left the spot where it began. */
export function hasMoved(start: TouchStart | undefined, { changedTouches }: TouchEvent): boolean {
  const touch = changedTouches[0];
  return (
    !start ||
    !touch ||
    Math.abs(touch.clientX - start.x) > MOVE_TRESHOLD ||
    Math.abs(touch.clientY - start.y) > MOVE_TRESHOLD
  );
}
