import { contrast, over, parseColour, type Rgb } from "../../../shared/colour.ts";

const WHITE: Rgb = { r: 255, g: 255, b: 255 };

const coloursIn = (value: string) =>
  (value.match(/rgba?\([^)]*\)/g) ?? []).flatMap((text) => parseColour(text) ?? []);

/** Every colour that the browser paints behind the element; nothing when a picture lies there. */
function groundsOf(element: Element | null): Rgb[] | undefined {
  if (!element) {
    return [WHITE];
  }
  const { backgroundColor, backgroundImage } = getComputedStyle(element);
  if (backgroundImage.includes("url(")) {
    return undefined;
  }
  const [colour] = coloursIn(backgroundColor);
  const behind = colour?.a === 1 ? [colour] : groundsOf(element.parentElement);
  const plain = behind?.map((ground) => (colour ? over(colour, ground) : ground));
  const stops = coloursIn(backgroundImage);
  return stops.length ? plain?.flatMap((ground) => stops.map((stop) => over(stop, ground))) : plain;
}

/** The texts of an element as they are painted, each with its contrast; those on pictures left out. */
export function readTexts(root: Element): { text: string; contrast: number }[] {
  const found: { text: string; contrast: number }[] = [];
  const texts = document.createTreeWalker(root, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const { parentElement, textContent } = texts.currentNode;
    const text = textContent?.trim();
    if (text && parentElement && !parentElement.closest("style")) {
      const [ink] = coloursIn(getComputedStyle(parentElement).color);
      const grounds = groundsOf(parentElement);
      if (ink && grounds) {
        const contrasts = grounds.map((ground) => contrast(over(ink, ground), ground));
        found.push({ text, contrast: Math.min(...contrasts) });
      }
    }
  }
  return found;
}
