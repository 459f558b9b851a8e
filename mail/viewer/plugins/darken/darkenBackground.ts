/*
 * Works out the ground behind an element's content and writes the background declarations that the
 * dark theme needs. A picture settles the matter at once; otherwise the plain colour comes first
 * and a gradient is laid over its result. Two grounds are carried along throughout, the one the
 * sender saw and the one now shown, because the caller fits the text to both.
 */
import { isSame, over, parseColour, type Rgb, type Rgba, toText } from "../../../shared/colour.ts";
import { darkenGround, fitInk, LIGHT_THEME } from "./darkPalette.ts";
import type { ColourProperty, Declared } from "./declaration.ts";
import type { Backdrop, Surroundings } from "./surroundings.ts";

export type Write = (property: ColourProperty | "background", value: string) => void;

const CLEAR = /^(none|transparent|initial|unset|revert|inherit)$/;
/**
 * The colour functions stand first, or `rgb` would match as a bare word. Words such as `to` match
 * as well, but don't parse as colours and are put back as they were.
 */
const WORDS_OF_GRADIENT = /(rgb|hsl)a?\([^)]*\)|#[\da-f]+|[a-z]+/gi;

/** Decides what lies behind an element's content; the page is the dark ground of the whole mail. */
export function darkenBackground(
  declared: Declared,
  around: Surroundings,
  page: Rgb,
  write: Write,
): Backdrop {
  const image = declared["background-image"]?.value ?? "";
  const text = declared["background-color"]?.value;
  // A value that can't be parsed, such as a variable, counts as opaque white.
  const colour = text && !CLEAR.test(text) ? (parseColour(text) ?? unknownColour) : undefined;
  if (image.includes("url(")) {
    return keepPicture(colour, around, write);
  }
  const plain = colour?.a ? darkenColour(colour, around, page, write) : around;
  return image.includes("gradient(") ? darkenGradient(image, plain, around, page, write) : plain;
}

const unknownColour: Rgba = { ...LIGHT_THEME.ground, a: 1 };

/** A picture keeps the ground that it was made for, which also shows until it is there. */
function keepPicture(colour: Rgba | undefined, around: Surroundings, write: Write): Backdrop {
  const { designedGround: behind, grounds } = around;
  const designedGround = colour ? over(colour, behind) : behind;
  // An opaque colour hides the dark ground by itself. Without one, the sender's ground has to be
  // painted in, unless it is still what lies behind.
  if (colour?.a !== 1 && !isSame(behind, grounds[0])) {
    write("background-color", toText(designedGround));
  }
  return { designedGround, grounds: [designedGround], isOnPicture: true };
}

function darkenColour(colour: Rgba, around: Surroundings, page: Rgb, write: Write): Backdrop {
  const { designedGround, grounds, isOnPicture } = around;
  const dark = { ...darkenGround(colour, page), a: colour.a };
  const ground = over(dark, grounds[0]);
  // `isSame` ignores alpha, which is kept anyway. The unknown colour is recognised by identity, so
  // its unreadable declaration gets replaced in any case.
  if (!isSame(dark, colour) || colour === unknownColour) {
    // The page's true ground may differ a little: no box where the sender's shows none.
    const isUnseen = !isOnPicture && grounds.length === 1 && isSame(ground, grounds[0]);
    // With a page of 41, 43, 54, white darkens to exactly that; on the bare page it is written as
    // `transparent`.
    write("background-color", isUnseen ? "transparent" : toText(dark));
  }
  return { designedGround: over(colour, designedGround), grounds: [ground] };
}

function darkenGradient(
  image: string,
  behind: Backdrop,
  { designedInk }: Surroundings,
  page: Rgb,
  write: Write,
): Backdrop {
  const designed: Rgb[] = [];
  const stops: Rgb[] = [];
  const darkImage = image.replace(WORDS_OF_GRADIENT, (word) => {
    const colour = parseColour(word.toLowerCase());
    if (!colour) {
      return word;
    }
    const dark = { ...darkenGround(colour, page), a: colour.a };
    designed.push(over(colour, behind.designedGround));
    stops.push(over(dark, behind.grounds[0]));
    return toText(dark);
  });
  const [designedGround = behind.designedGround] = designed;
  const [first = behind.grounds[0], ...others] = stops;
  // `fitInk` finds nothing if no candidate reaches the text contrast on all stops, as can happen
  // between a very light and a very dark one.
  if (!fitInk(designedInk, { designedGround, grounds: [first, ...others] })) {
    // No text can be read from one end to the other.
    write("background-image", "none");
    // `first` is already blended with what lies behind, so it is written opaque and matches the
    // single ground returned.
    write("background-color", toText(first));
    return { designedGround, grounds: [first] };
  }
  if (darkImage !== image) {
    write("background-image", darkImage);
  }
  return { designedGround, grounds: [first, ...others] };
}
