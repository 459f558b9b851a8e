import { isSame, over, parseColour, type Rgb, toText } from "../../../shared/colour.ts";
import { darkenBackground, type Write } from "./darkenBackground.ts";
import { DARK_THEME, fitInk, fitLine, isReadable, LIGHT_THEME } from "./darkPalette.ts";
import type { Declared } from "./declaration.ts";
import { type Backdrop, type Inks, pageSurroundings, type Surroundings } from "./surroundings.ts";

const CONTROLS = new Set(["button", "input", "select", "textarea"]);
const INHERITED = /^(unset|revert|inherit|currentcolor)$/;
const BORDERS = [
  "border-top-color",
  "border-right-color",
  "border-bottom-color",
  "border-left-color",
] as const;

/** Rewrites what an element says about colours, and tells what its content finds around it. */
export function darkenElement(
  element: Element,
  declared: Declared,
  outside: Surroundings,
  page: Rgb,
  write: Write,
): Surroundings {
  const { localName } = element;
  if (localName === "img" || localName === "inline-image") {
    keepPictureGround(element, outside, write);
    return outside;
  }
  const around = CONTROLS.has(localName) ? insideControl(declared, outside) : outside;
  darkenBorders(declared, outside, write);
  const behind = darkenBackground(declared, around, page, write);
  const inks = darkenText(localName === "a", declared, behind, around, write);
  if (declared["text-shadow"] && !behind.isOnPicture) {
    write("text-shadow", "none");
  }
  if (localName === "blockquote") {
    // Folded quotes are drawn within other elements, where other rules of the mail apply.
    write("color", toText(inks.ink));
    if (!isSame(behind.grounds[0], around.grounds[0])) {
      write("background-color", toText(behind.grounds[0]));
    }
  }
  return { ...behind, ...inks };
}

/** Controls take the page's colours, not those around them, and have a ground of their own. */
function insideControl(declared: Declared, outside: Surroundings): Surroundings {
  const own = pageSurroundings(DARK_THEME.field);
  const { designedGround, grounds, isOnPicture } = outside;
  return declared["background-color"] ? { ...own, designedGround, grounds, isOnPicture } : own;
}

/**
 * Transparent parts of a logo show the ground that it was drawn for, and its alternative text is
 * readable there too. A picture without such a text may be a spacer, which must stay unseen.
 */
function keepPictureGround(picture: Element, around: Surroundings, write: Write): void {
  const { designedGround, designedInk, grounds } = around;
  const saysSomething = picture.getAttribute("alt") || picture.localName === "inline-image";
  if (saysSomething && !isSame(designedGround, grounds[0])) {
    const ground = toText(designedGround);
    // Not up to the edge, where it would shine through around photographs.
    const inner = "50% 50% / calc(100% - 2px) calc(100% - 2px) no-repeat";
    write("background", `linear-gradient(${ground}, ${ground}) ${inner}`);
    write("color", toText(designedInk));
  }
}

function darkenBorders(declared: Declared, around: Surroundings, write: Write): void {
  for (const border of BORDERS) {
    const value = declared[border]?.value;
    if (!value || value === "initial" || INHERITED.test(value)) {
      continue;
    }
    const colour = parseColour(value) ?? { ...LIGHT_THEME.ink, a: 1 };
    const line = over(colour, around.designedGround);
    const dark = fitLine(line, around);
    if (colour.a && !isSame(dark, line)) {
      write(border, toText(dark));
    }
  }
}

function darkenText(
  isLink: boolean,
  declared: Declared,
  behind: Backdrop,
  around: Surroundings,
  write: Write,
): Inks {
  const value = declared["-webkit-text-fill-color"]?.value ?? declared.color?.value;
  const colour = value === undefined ? undefined : parseColour(value);
  const inherited = isLink && !value ? linkInks : around;
  if (colour?.a === 0) {
    return inherited;
  }
  const isInherited = !value || INHERITED.test(value);
  const designedInk = isInherited
    ? inherited.designedInk
    : colour
      ? over(colour, behind.designedGround)
      : LIGHT_THEME.ink;
  const shown = isInherited ? inherited.ink : colour && over(colour, behind.grounds[0]);
  if (isInherited && shown && !behind.isOnPicture && isReadable(shown, behind.grounds)) {
    return { designedInk, ink: shown };
  }
  const ink = behind.isOnPicture ? designedInk : (fitInk(designedInk, behind) ?? DARK_THEME.ink);
  if (!shown || !isSame(ink, shown)) {
    write("color", toText(ink));
    if (declared["-webkit-text-fill-color"]) {
      write("-webkit-text-fill-color", toText(ink));
    }
  }
  return { designedInk, ink };
}

const linkInks: Inks = { designedInk: LIGHT_THEME.link, ink: DARK_THEME.link };
