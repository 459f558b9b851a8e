import type { TouchEvent } from "react";

const MOVE_TRESHOLD = 5;

/** When and where a touch began. */
export interface TouchStart {
  timeStamp: number;
  x: number;
  y: number;
}

export function touchStart({ timeStamp, touches }: TouchEvent): TouchStart | undefined {
  const touch = touches[0];
  return touch && { timeStamp, x: touch.clientX, y: touch.clientY };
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
