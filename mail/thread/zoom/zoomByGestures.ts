/*
 * Turns the gestures on a container into zoom, peek and swipe calls. A touch start sets the
 * reference point, zoom and scrolled edges; a pinch zooms from there beyond the resting bounds,
 * and the zoom is animated back into them once the last finger has left. Drags and swipes are
 * judged by the edges reached when the touch began.
 */
import { type Point, touchMid, touchPos } from "./geometry.ts";
import { recogniseGestures } from "./recogniseGestures.ts";
import type { ZoomSwipe, ZoomSwipeOptions } from "./ZoomSwipe.ts";

const SWIPE_DURATION = 200;

/** Attaches the engine to the fingers on its container; the result detaches it. */
export function zoomByGestures(engine: ZoomSwipe, options: ZoomSwipeOptions): () => void {
  const { container, peek, swipe, canSwipeLeft, canSwipeRight } = options;
  let touchStartPos: Point = { x: 0, y: 0 };
  let lastPos = touchStartPos;
  let touchStartScroll = { left: true, right: true };
  let isPinching = false;
  let startZoom = 1;
  let resetTimeout: ReturnType<typeof setTimeout> | undefined;

  /** The pinch factor starts from 1 again whenever a finger comes or goes. */
  const countFrom = (pos: Point) => {
    lastPos = pos;
    // With the old start zoom, a pinch from 1 to 1.5 would jump back to 1 when a third finger
    // resets the factor.
    startZoom = engine.zoom;
  };

  const stopGestures = recogniseGestures(container, {
    touchStart({ touches }) {
      touchStartPos = touchMid(touches);
      engine.lastTouch = touchStartPos;
      touchStartScroll = engine.isFullyScrolled();
      countFrom(touchStartPos);
    },

    pinch({ touches }, factor) {
      isPinching = true;
      const pos = touchMid(touches);
      const preserve = [lastPos, pos] as const;
      // The factor counts from the start of the pinch, the position from the last event: from 0.5,
      // factors of 1.2 and 1.4 ask for 0.6 and 0.7.
      engine.setZoom(startZoom * factor, { trimZoom: false, preserve, movesPage: true });
      lastPos = pos;
    },

    touchEnd({ touches }) {
      if (touches.length > 1) {
        countFrom(touchMid(touches));
      }
      // Fingers never leave at once: what lay between them stays there.
      if (touches.length) {
        return;
      }
      if (isPinching) {
        const preserve = [lastPos, lastPos] as const;
        // The default `trimZoom` does the work: with a `defZoom` of 0.5, a pinch released at 0.42
        // settles at 0.5.
        engine.setZoom(engine.zoom, { animate: true, preserve, movesPage: true });
        isPinching = false;
      }
      peek?.(0);
    },

    pressMove(event) {
      if (!peek || isPinching) {
        return;
      }
      const distance = touchMid(event.touches).x - touchStartPos.x;
      const { left, right } = touchStartScroll;
      // A drag to the left needs the right edge to have been reached, and the other way round.
      if ((distance <= 0 && right) || (distance >= 0 && left)) {
        peek(distance);
        if (event.cancelable) {
          event.preventDefault();
        }
      }
    },

    doubleTap({ touches, changedTouches }) {
      // When a touch ends, the lifted finger is listed in `changedTouches` and no longer in
      // `touches`.
      const touch = touches[0] ?? changedTouches[0];
      if (touch) {
        const point = touchPos(touch);
        const zoom = engine.zoom > engine.defZoom ? engine.defZoom : engine.doubleTapZoom;
        engine.setZoom(zoom, { animate: true, preserve: [point, point], movesPage: true });
      }
    },

    swipe(direction) {
      const isAccepted =
        (direction === "right" && touchStartScroll.left && canSwipeRight) ||
        (direction === "left" && touchStartScroll.right && canSwipeLeft);
      if (isAccepted && swipe) {
        swipe(direction);
        clearTimeout(resetTimeout);
        // Another accepted swipe restarts the wait, so that a quick series ends in one new fit.
        resetTimeout = setTimeout(() => engine.init(), SWIPE_DURATION + 30);
      }
    },

    tap: options.onTap,
    singleTap: options.singleTap,
  });

  return () => {
    clearTimeout(resetTimeout);
    stopGestures();
  };
}
