/*
 * Darkens, lightens and changes the opacity of colours given as text. The exported functions share
 * one helper that parses the text, applies a calculation and writes the result back with its alpha
 * rounded to two decimals.
 */
import { mix, over, parseColour, type Rgba, toText } from "../../mail/shared/colour.ts";

const BLACK: Rgba = { r: 0, g: 0, b: 0, a: 1 };
const WHITE: Rgba = { r: 255, g: 255, b: 255, a: 1 };

/** A text that is no colour stays as it is. */
function change(color: string, make: (parsed: Rgba) => Rgba): string {
  const parsed = parseColour(color);
  if (!parsed) {
    return color;
  }
  const { a, ...made } = make(parsed);
  return toText({ ...made, a: Math.round(a * 100) / 100 });
}

/**
 * The alpha moves towards the ground's as well: 0.5 blended by 50 percent becomes 0.5 + 0.5 * 0.5
 * = 0.75.
 */
const blend = (color: string, ground: Rgba, percent: number) =>
  change(color, (parsed) => ({
    ...mix(ground, parsed, percent / 100),
    a: parsed.a + ((ground.a - parsed.a) * percent) / 100,
  }));

export const darkenColor = (color: string, percent: number) => blend(color, BLACK, percent);

export const lightenColor = (color: string, percent: number) => blend(color, WHITE, percent);

export const setColorAlpha = (color: string, alpha: number) =>
  change(color, (parsed) => ({ ...parsed, a: alpha }));

/** What a translucent colour looks like on white. */
export const flattenColorAlpha = (color: string) =>
  change(color, (parsed) => ({ ...over(parsed, WHITE), a: 1 }));
