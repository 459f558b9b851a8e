import { createRef, type RefObject, useLayoutEffect, useState } from "react";
import { type DragState, useDrag } from "../../mail/kit/Drawer/useDrag.ts";
import { useLatest } from "../kit/blocks/Popup2/useLatest.ts";

const SLIDES = 3;
/** In milliseconds. */
const DURATION = 250;
/** So fast a flick needs no way, in pixels per millisecond. */
const FLICK = 0.3;
/** A finger that has rested so long before it leaves doesn't flick, in milliseconds. */
const REST = 100;

/** The slide so many steps further in the circle. */
export const turn = (index: number, step: number) => (index + step + SLIDES) % SLIDES;

/** Where a slide waits beside the shown one: before it (-1) or after it (1). */
export function getSide(index: number, shownIndex: number): -1 | 0 | 1 {
  return index === shownIndex ? 0 : index === turn(shownIndex, 1) ? 1 : -1;
}

export interface SliderEvents {
  /** At each move of the finger. */
  onSwiping(): void;
  /** Told at once, while the slides still move. */
  onSlide(index: number): void;
  /** The slides have come to rest, or the next swipe begins. */
  onRest(): void;
}

interface Notes {
  isSideways: boolean;
  /** Where the shown slide stood when the finger took it. */
  left: number;
}

/** Three slides in a circle: one is shown, the others wait at its sides. */
class TouchSlider {
  readonly container = createRef<HTMLDivElement>();
  private index = 0;
  private restTimer = 0;

  constructor(private readonly events: RefObject<SliderEvents>) {}

  readonly next = () => this.go(1);
  readonly prev = () => this.go(-1);

  private go(step: number): void {
    this.index = turn(this.index, step);
    this.place();
    // No event of the transition's own: it stays away where nothing moves or the page is hidden.
    window.clearTimeout(this.restTimer);
    this.restTimer = window.setTimeout(this.rest, DURATION);
    this.events.current.onSlide(this.index);
  }

  private readonly rest = () => {
    this.stop();
    this.events.current.onRest();
  };

  stop(): void {
    window.clearTimeout(this.restTimer);
    this.restTimer = 0;
  }

  /** With an offset they follow the finger, without one they slide to their places. */
  place(offset?: number): void {
    const slides = [...(this.container.current?.children ?? [])];
    slides.forEach((slide, index) => {
      if (!(slide instanceof HTMLElement)) {
        return;
      }
      const side = getSide(index, this.index);
      const before = slide.dataset.side;
      // The one that changes sides must not pass through the view.
      const isStill =
        offset !== undefined || before === undefined || (side !== 0 && Number(before) === -side);
      slide.dataset.side = String(side);
      slide.setAttribute("aria-hidden", String(side !== 0));
      slide.style.transition = isStill ? "none" : `transform ${DURATION}ms ease-out`;
      slide.style.transform = `translateX(calc(${100 * side}% + ${offset ?? 0}px))`;
    });
  }

  readonly onDrag = (drag: DragState<Notes>): void => {
    const { data, event, movement, last } = drag;
    if (drag.first) {
      return;
    }
    if (data.isSideways === undefined && !last) {
      data.isSideways = Math.abs(movement.x) > Math.abs(movement.y);
      if (data.isSideways) {
        data.left = this.take();
      }
    }
    if (!data.isSideways) {
      return;
    }
    const offset = (data.left ?? 0) + movement.x;
    if (!last) {
      // From the first move on, or the browser begins to scroll.
      if (event.cancelable) {
        event.preventDefault();
      }
      this.place(offset);
      this.events.current.onSwiping();
    } else if (event.type !== "touchcancel" && this.isFarEnough(offset, drag)) {
      this.go(offset < 0 ? 1 : -1);
    } else {
      this.place();
    }
  };

  /** Slides that still move stop under the finger, with the next ones beside them. */
  private take(): number {
    const { current: container } = this.container;
    const slide = container?.children[this.index];
    const getLeft = (element?: Element | null) => element?.getBoundingClientRect().left ?? 0;
    const left = getLeft(slide) - getLeft(container);
    if (this.restTimer) {
      this.rest();
    }
    return left;
  }

  private isFarEnough(offset: number, { velocity, event, ...drag }: DragState<Notes>): boolean {
    const rested = event.timeStamp - drag.startTime - drag.elapsedTime;
    const isFlick = Math.abs(velocity.x) > FLICK && velocity.x * offset > 0 && rested < REST;
    return isFlick || Math.abs(offset) > (this.container.current?.clientWidth ?? 0) / 2;
  }
}

/** For an element with three children. */
export function useTouchSlider(events: SliderEvents) {
  const latest = useLatest(events);
  const [slider] = useState(() => new TouchSlider(latest));
  const { dragProps } = useDrag(slider.onDrag);
  useLayoutEffect(() => {
    slider.place();
    return () => slider.stop();
  }, [slider]);
  return { slider, sliderProps: { ref: slider.container, ...dragProps } };
}
