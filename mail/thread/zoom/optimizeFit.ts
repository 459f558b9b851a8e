import { type Size, setSize } from "./geometry.ts";

type OwnLimits = Pick<CSSStyleDeclaration, "maxWidth" | "maxHeight">;

/** What each picture itself says about its size, from before it was first held to a width. */
const ownLimits = new WeakMap<HTMLImageElement, OwnLimits>();

/** Reads all pictures between two rounds of writing, so that the page is laid out only once. */
function restrictImageWidths(images: readonly HTMLImageElement[], width: number): void {
  for (const image of images) {
    const { maxWidth, maxHeight } = image.style;
    const own = ownLimits.get(image) ?? { maxWidth, maxHeight };
    ownLimits.set(image, own);
    Object.assign(image.style, own);
  }
  const tooWide = images
    .map((image) => ({ image, w: image.clientWidth, h: image.clientHeight }))
    .filter(({ w }) => w > width);
  for (const { image, w, h } of tooWide) {
    image.style.maxWidth = `${Math.floor(width)}px`;
    image.style.maxHeight = `${Math.round((width * h) / w)}px`;
  }
}

/** The size of the whole content, whatever sticks out of the element included. */
function measureElement(element: HTMLElement): Size {
  const { overflow } = element.style;
  element.style.overflow = "auto";
  const size = { w: element.scrollWidth, h: element.scrollHeight };
  element.style.overflow = overflow;
  return size;
}

/**
 * Lays a message body out as narrow as its content allows and fixes that width. Pictures give way
 * first: none is wider than the target unless something else is.
 */
export function optimizeFit(element: HTMLElement, targetWidth: number): Size {
  const images = Array.from(element.querySelectorAll("img"));
  element.style.minWidth = "";
  element.style.maxWidth = "100%";
  restrictImageWidths(images, targetWidth);
  const { w: bestWidth } = measureElement(element);
  restrictImageWidths(images, bestWidth);
  element.style.minWidth = `${bestWidth}px`;
  const { w, h } = measureElement(element);
  setSize(element, w);
  element.style.overflow = "hidden";
  return { w: w + 1, h: h + 1 };
}
