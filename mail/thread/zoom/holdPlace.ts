import type { Point } from "./geometry.ts";

let isTurning = false;

/**
 * Remembers what lies at a point of the screen. The returned function scrolls the page so that it is
 * there again, whatever size it has by then.
 */
export function holdPlace({ x, y }: Point): () => void {
  const seen = isTurning ? null : document.elementFromPoint(x, y);
  const { top = 0, height = 0 } = seen?.getBoundingClientRect() ?? {};
  const share = (y - top) / (height || 1);
  return () => {
    if (seen?.isConnected) {
      const now = seen.getBoundingClientRect();
      scrollBy(0, now.top + now.height * share - y);
    }
  };
}

/** A turned screen lays out all mails anew, one after the other: the place is held for all at once. */
export function holdPlaceOnTurn(): void {
  if (isTurning) {
    return;
  }
  const line = { x: innerWidth / 4, y: innerHeight / 3 };
  const returnToPlace = isScrolled(document.elementFromPoint(line.x, line.y))
    ? holdPlace(line)
    : undefined;
  isTurning = true;
  requestAnimationFrame(() => {
    isTurning = false;
    returnToPlace?.();
  });
}

/** Whoever reads the beginning of the page goes on to see all of it. */
function isScrolled(element: Element | null): boolean {
  return element !== null && (element.scrollTop > 0 || isScrolled(element.parentElement));
}
