import { colord, extend } from "colord";
import names from "colord/plugins/names";

extend([names]);

export interface Rgb {
  r: number;
  g: number;
  b: number;
}

export interface Rgba extends Rgb {
  a: number;
}

const parsed = new Map<string, Rgba | undefined>();

/** Nothing for what isn't a plain colour: keywords, variables, system colours. */
export function parseColour(text: string): Rgba | undefined {
  if (!parsed.has(text)) {
    const colour = colord(text);
    parsed.set(text, colour.isValid() ? colour.toRgb() : undefined);
  }
  return parsed.get(text);
}

export const toText = ({ r, g, b, a = 1 }: Rgb & Partial<Rgba>): string =>
  a === 1 ? `rgb(${r}, ${g}, ${b})` : `rgba(${r}, ${g}, ${b}, ${a})`;

export const isSame = (one: Rgb, other: Rgb): boolean =>
  one.r === other.r && one.g === other.g && one.b === other.b;

/** The first colour at a share over the second. */
export function mix(top: Rgb, ground: Rgb, share: number): Rgb {
  const channel = (name: keyof Rgb) =>
    Math.round(ground[name] + (top[name] - ground[name]) * share);
  return { r: channel("r"), g: channel("g"), b: channel("b") };
}

export const over = (top: Rgba, ground: Rgb): Rgb => mix(top, ground, top.a);

const LINEAR = Array.from({ length: 256 }, (_, value) => {
  const share = value / 255;
  return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
});

/** 0 for black, 1 for white. */
function luminance({ r, g, b }: Rgb): number {
  return 0.2126 * (LINEAR[r] ?? 1) + 0.7152 * (LINEAR[g] ?? 1) + 0.0722 * (LINEAR[b] ?? 1);
}

/** 1 for equal colours to 21 for black on white. */
export function contrast(one: Rgb, other: Rgb): number {
  const [a, b] = [luminance(one) + 0.05, luminance(other) + 0.05];
  return a > b ? a / b : b / a;
}

/** How colourful: 0 for greys, 1 for the purest colours. */
export const chroma = ({ r, g, b }: Rgb): number => (Math.max(r, g, b) - Math.min(r, g, b)) / 255;

/** 0 to 100. */
export const lightness = (colour: Rgb): number => colord(colour).toHsl().l;

/** The same hue, lighter or darker. */
export const withLightness = (colour: Rgb, l: number): Rgb =>
  colord({ ...colord(colour).toHsl(), l }).toRgb();
