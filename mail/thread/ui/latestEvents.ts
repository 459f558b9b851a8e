/** Longer than between two steps of a list that still moves. */
const SCROLL_PAUSE = 100;
/** From the beginning of a touch to the click that a browser makes of it. */
const CLICK_DELAY = 1000;

type Happened = Pick<Event, "target" | "timeStamp">;

const NOTHING: Happened = { target: null, timeStamp: Number.NEGATIVE_INFINITY };
let latestScroll = NOTHING;
/** One scroll alone is a jump. */
let isMoving = false;
let latestTouch = NOTHING;

const options = { capture: true, passive: true };
const onScroll = (event: Event) => {
  const { target, timeStamp } = latestScroll;
  isMoving = event.target === target && event.timeStamp - timeStamp < SCROLL_PAUSE;
  latestScroll = event;
};
const onTouch = (event: Event) => {
  latestTouch = event;
};
globalThis.document?.addEventListener("scroll", onScroll, options);
globalThis.document?.addEventListener("touchstart", onTouch, options);

const contains = (outer: EventTarget | null, inner: EventTarget | null) =>
  outer instanceof Node && inner instanceof Node && outer.contains(inner);

/** A finger that comes down on what still moves is to stop it. */
export function stopsScrolling({ target, timeStamp }: Happened): boolean {
  const { target: scroller, timeStamp: scrolledAt } = latestScroll;
  return isMoving && timeStamp - scrolledAt < SCROLL_PAUSE && contains(scroller, target);
}

/** The finger came down on something that has made room for the element since. */
export function isClickForOther(element: Element, { timeStamp }: Happened): boolean {
  return timeStamp - latestTouch.timeStamp < CLICK_DELAY && !contains(element, latestTouch.target);
}
