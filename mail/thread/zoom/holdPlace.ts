/**
 * Remembers what the reader looks at, in the upper part of the screen. The returned function scrolls
 * the page so that it is there again, whatever size it has by then.
 */
export function holdPlace(): () => void {
  const [x, y] = [innerWidth / 4, innerHeight / 3];
  const seen = document.elementFromPoint(x, y);
  const { top = 0, height = 0 } = seen?.getBoundingClientRect() ?? {};
  const share = (y - top) / (height || 1);
  return () => {
    if (seen?.isConnected) {
      const now = seen.getBoundingClientRect();
      scrollBy(0, now.top + now.height * share - y);
    }
  };
}

let isHeld = false;

/** Holds the place while all mails of the page change in turn, until the next frame is drawn. */
export function holdPlaceInFrame(): void {
  // A page that wasn't scrolled stays at its top.
  if (!isHeld && scrollY > 0) {
    isHeld = true;
    const restore = holdPlace();
    requestAnimationFrame(() => {
      isHeld = false;
      restore();
    });
  }
}
