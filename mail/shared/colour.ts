export interface Rgb {
  r: number;
  g: number;
  b: number;
}

export interface Rgba extends Rgb {
  a: number;
}

const parsed = new Map<string, Rgba | undefined>();
let canvas: CanvasRenderingContext2D | null | undefined;

const HEX = /^#[\da-f]{6}$/i;
/** Stands for another colour. */
const KEYWORD = /^current/i;
/** Nobody writes it: it tells that a text is no colour. */
const UNREAD = "rgba(1, 2, 3, 0.4)";

/** The browser knows all colours: a canvas gives them in plain numbers, and keeps its own for others. */
function toPlainColour(text: string): string {
  canvas ??= document.createElement("canvas").getContext("2d");
  if (!canvas || KEYWORD.test(text)) {
    return "";
  }
  canvas.fillStyle = UNREAD;
  canvas.fillStyle = text;
  return canvas.fillStyle === UNREAD ? "" : canvas.fillStyle;
}

function read(text: string): Rgba | undefined {
  const colour = HEX.test(text) ? text : toPlainColour(text);
  const [r, g, b, a = 1] = colour.startsWith("#")
    ? [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16))
    : (/^rgba\((.*)\)$/.exec(colour)?.[1] ?? "").split(",").map(Number);
  return r === undefined || g === undefined || b === undefined ? undefined : { r, g, b, a };
}

/** Nothing for what isn't a plain colour: keywords, variables. */
export function parseColour(text: string): Rgba | undefined {
  if (!parsed.has(text)) {
    parsed.set(text, read(text));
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
export const lightness = ({ r, g, b }: Rgb): number =>
  Math.round((Math.max(r, g, b) + Math.min(r, g, b)) / 5.1);

/** The same hue, lighter or darker. */
export function withLightness(colour: Rgb, l: number): Rgb {
  const { r, g, b } = colour;
  const [top, bottom] = [Math.max(r, g, b), Math.min(r, g, b)];
  // Channels lie around the lightness, and have the less room the nearer that is to black or white.
  const roomAt = (lightness: number) => 255 - Math.abs(2 * lightness - 255);
  const middle = l * 2.55;
  const saturation = (top - bottom) / (roomAt((top + bottom) / 2) || 1);
  const channel = (value: number) =>
    Math.round(
      middle + ((value - bottom) / (top - bottom || 1) - 0.5) * saturation * roomAt(middle),
    );
  return { r: channel(r), g: channel(g), b: channel(b) };
}
