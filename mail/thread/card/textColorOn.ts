import { contrast, parseColour } from "../../shared/colour.ts";

const WHITE = { r: 255, g: 255, b: 255 };
const BLACK = { r: 0, g: 0, b: 0 };

/** Black or white, whichever reads better on a ground of any colour. */
export function textColorOn(ground: string): string {
  const colour = parseColour(ground);
  return colour && contrast(WHITE, colour) > contrast(BLACK, colour) ? "#fff" : "#000";
}
