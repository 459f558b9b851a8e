import {
  chroma,
  contrast,
  isSame,
  lightness,
  mix,
  type Rgb,
  toText,
  withLightness,
} from "../../../shared/colour.ts";

export interface Grounds {
  /** The ground that the sender saw. */
  designedGround: Rgb;
  /** What lies there in the dark; a gradient has several colours. */
  grounds: readonly [Rgb, ...Rgb[]];
}

/** What a letter without colours of its own gets from the page, in either theme. */
export const LIGHT_THEME = {
  ground: { r: 255, g: 255, b: 255 },
  ink: { r: 28, g: 31, b: 38 },
  link: { r: 10, g: 102, b: 201 },
} as const;
export const DARK_THEME = {
  /** Behind the text of form controls. */
  field: { r: 0, g: 0, b: 0 },
  ink: { r: 200, g: 201, b: 203 },
  link: { r: 255, g: 204, b: 0 },
} as const;

const WHITE: Rgb = { r: 255, g: 255, b: 255 };
const BLACK: Rgb = { r: 0, g: 0, b: 0 };
/** Greys that read on any ground, the theme's own first. */
const GREYS: readonly Rgb[] = [DARK_THEME.ink, LIGHT_THEME.ink, WHITE, BLACK];
/** For text that its sender has toned down, from this lightness on. */
const QUIET_INK: Rgb = { r: 160, g: 165, b: 176 };
const QUIET_FROM = 36;

const TEXT_CONTRAST = 4.5;
/** Nothing needs to stand out more than this to be seen as a line. */
const LINE_CONTRAST = 4;

const isGrey = (colour: Rgb) => chroma(colour) < 0.15;

/** White and pale grounds of letters and notices; a purer colour is somebody's brand. */
const isPaper = (colour: Rgb) =>
  isGrey(colour) || (lightness(colour) > 80 && chroma(colour) < 0.35);

/** A gradient has several grounds, and the text must be readable on all of it. */
export const isReadable = (ink: Rgb, grounds: readonly Rgb[]): boolean =>
  grounds.every((ground) => contrast(ink, ground) >= TEXT_CONTRAST);

/** White becomes the page's dark ground, greys lie a little above it, pale colours leave a tint. */
export function darkenGround(colour: Rgb, page: Rgb): Rgb {
  if (!isPaper(colour) || isReadable(DARK_THEME.ink, [colour])) {
    return colour;
  }
  const raised = mix(WHITE, page, Math.min(1 - lightness(colour) / 100, 0.14));
  return mix(withLightness(colour, 50), raised, Math.min(chroma(colour), 0.16));
}

const opposite = (ground: Rgb): Rgb =>
  contrast(WHITE, ground) > contrast(BLACK, ground) ? WHITE : BLACK;

/** From the colour itself ever further to where the ground is not. */
function shades(colour: Rgb, ground: Rgb, end = opposite(ground)): Rgb[] {
  return Array.from({ length: 20 }, (_, step) => mix(end, colour, step / 20));
}

function inksFor(wanted: Rgb, { designedGround, grounds }: Grounds): Rgb[] {
  if (!isGrey(wanted)) {
    return [...shades(wanted, grounds[0]), ...GREYS];
  }
  const wasDarkOnLight = lightness(wanted) < lightness(designedGround);
  if (isSame(designedGround, grounds[0]) || !wasDarkOnLight) {
    return [wanted, ...GREYS];
  }
  return lightness(wanted) > QUIET_FROM ? [QUIET_INK, ...GREYS] : [...GREYS];
}

const fittingInks = new Map<string, Rgb | undefined>();

/** The text colour next to the wanted one that reads on all grounds, if there is any. */
export function fitInk(wanted: Rgb, behind: Grounds): Rgb | undefined {
  const { designedGround, grounds } = behind;
  const key = [wanted, designedGround, ...grounds].map(toText).join();
  if (!fittingInks.has(key)) {
    const ink = inksFor(wanted, behind).find((each) => isReadable(each, grounds));
    fittingInks.set(key, ink);
  }
  return fittingInks.get(key);
}

/** A line stands out from its ground about as much as it did. */
export function fitLine(line: Rgb, { designedGround, grounds: [ground] }: Grounds): Rgb {
  if (isSame(designedGround, ground)) {
    return line;
  }
  const wanted = Math.min(contrast(line, designedGround), LINE_CONTRAST);
  if (!isPaper(line)) {
    const isVisible = (colour: Rgb) => contrast(colour, ground) >= Math.min(wanted, 2);
    return shades(line, ground).find(isVisible) ?? line;
  }
  const end = isGrey(line) ? WHITE : withLightness(line, 60);
  return shades(ground, ground, end).find((colour) => contrast(colour, ground) >= wanted) ?? end;
}
