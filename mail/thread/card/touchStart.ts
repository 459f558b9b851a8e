import type { TouchEvent } from "react";
import { isSecondPress, type Press, readPress } from "../../shared/lastPress.ts";
import { stopsScrolling } from "../ui/latestEvents.ts";

const MOVE_TRESHOLD = 5;

/** When and where a touch began that may become a tap. */
export function touchStart(event: TouchEvent): Press | undefined {
  const touch = event.touches[0];
  if (!touch || stopsScrolling(event)) {
    return undefined;
  }
  const press = readPress(event.nativeEvent, touch);
  return isSecondPress(press) ? undefined : press;
}

/** The finger left the spot where it began. */
export function hasMoved(start: Press | undefined, { changedTouches }: TouchEvent): boolean {
  const touch = changedTouches[0];
  return (
    !start ||
    !touch ||
    Math.abs(touch.clientX - start.x) > MOVE_TRESHOLD ||
    Math.abs(touch.clientY - start.y) > MOVE_TRESHOLD
  );
}
