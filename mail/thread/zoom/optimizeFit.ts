import { type Size, setSize } from "./geometry.ts";

type Limits = Pick<CSSStyleDeclaration, "maxWidth" | "maxHeight">;

/** What each picture itself says about its size, from before it was first held to a width. */
const ownLimits = new WeakMap<HTMLImageElement, Limits>();

interface Picture {
  image: HTMLImageElement;
  own: Limits;
  size: Size;
}

/** All pictures are released before the first is read, so that the page is laid out only once. */
function measurePictures(element: HTMLElement): Picture[] {
  const released = Array.from(element.querySelectorAll("img"), (image) => {
    const { maxWidth, maxHeight } = image.style;
    const own = ownLimits.get(image) ?? { maxWidth, maxHeight };
    ownLimits.set(image, own);
    Object.assign(image.style, own);
    return { image, own };
  });
  return released.map(({ image, own }) => {
    return { image, own, size: { w: image.clientWidth, h: image.clientHeight } };
  });
}

function holdPictures(pictures: readonly Picture[], width: number): void {
  for (const { image, own, size } of pictures) {
    const held = {
      maxWidth: `${Math.floor(width)}px`,
      maxHeight: `${Math.round((width * size.h) / size.w)}px`,
    };
    Object.assign(image.style, size.w > width ? held : own);
  }
}

const MAY_RUN_LEFT = '[dir]:not([dir="ltr" i]), [style*="rtl" i]';

/** Right-to-left text sticks out to the left, where nobody could scroll and no scroll size counts it. */
function widthBeyond(element: HTMLElement): number {
  const boxes = Array.from(element.querySelectorAll(MAY_RUN_LEFT)).filter(
    // Others cut what sticks out of them, or scroll.
    (box) => box.scrollWidth > box.clientWidth && getComputedStyle(box).overflowX === "visible",
  );
  return Math.max(0, ...boxes.map((box) => box.scrollWidth - box.clientWidth));
}

/** Whatever sticks out counts for the scroll size, the borders don't. */
const measureWhole = (element: HTMLElement): Size => ({
  w: element.scrollWidth + element.offsetWidth - element.clientWidth,
  h: element.scrollHeight + element.offsetHeight - element.clientHeight,
});

/**
 * Lays a message body out as narrow as its content allows and fixes that width. Pictures give way
 * first: none is wider than the target unless something else is.
 */
export function optimizeFit(element: HTMLElement, targetWidth: number): Size {
  setSize(element, targetWidth);
  const pictures = measurePictures(element);
  holdPictures(pictures, targetWidth);
  // A body that fits is laid out no second time.
  const bestWidth = Math.max(measureWhole(element).w, targetWidth + widthBeyond(element));
  if (bestWidth > targetWidth) {
    holdPictures(pictures, bestWidth);
    setSize(element, bestWidth);
    setSize(element, measureWhole(element).w);
  }
  const { w, h } = measureWhole(element);
  return { w: w + 1, h: h + 1 };
}
