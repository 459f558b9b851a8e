import { type Size, setSize } from "./geometry.ts";

type Limits = Pick<CSSStyleDeclaration, "maxWidth" | "maxHeight">;

/** What each picture itself says about its size, from before it was first held to a width. */
const ownLimits = new WeakMap<HTMLImageElement, Limits>();

interface Picture {
  image: HTMLImageElement;
  own: Limits;
  size: Size;
}

/** One that has still to come counts as wide as it may get then. */
function measurePicture(image: HTMLImageElement): Size {
  const { clientWidth: w, clientHeight: h } = image;
  if (h || image.naturalWidth) {
    return { w, h };
  }
  const { maxWidth } = getComputedStyle(image);
  return { w: maxWidth === "none" ? Number.POSITIVE_INFINITY : Number.parseFloat(maxWidth), h };
}

/** All pictures are released before the first is read, so that the page is laid out only once. */
function measurePictures(images: Iterable<HTMLImageElement>): Picture[] {
  const released = Array.from(images, (image) => {
    const { maxWidth, maxHeight } = image.style;
    const own = ownLimits.get(image) ?? { maxWidth, maxHeight };
    ownLimits.set(image, own);
    Object.assign(image.style, own);
    return { image, own };
  });
  return released.map(({ image, own }) => ({ image, own, size: measurePicture(image) }));
}

function holdPictures(pictures: readonly Picture[], width: number): void {
  for (const { image, own, size } of pictures) {
    const held = {
      maxWidth: `${Math.floor(width)}px`,
      maxHeight: size.h ? `${Math.round((width * size.h) / size.w)}px` : own.maxHeight,
    };
    Object.assign(image.style, size.w > width ? held : own);
  }
}

/** For pictures put into a fitted body: they may come before the next fit, and move the reader. */
export function holdNewPictures(body: HTMLElement): void {
  const images = Array.from(body.querySelectorAll("img")).filter((image) => !ownLimits.has(image));
  holdPictures(measurePictures(images), Number.parseFloat(body.style.maxWidth));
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
  const pictures = measurePictures(element.querySelectorAll("img"));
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
