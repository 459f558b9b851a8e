import type { Rgb } from "../../../shared/colour.ts";
import { DARK_THEME, type Grounds, LIGHT_THEME } from "./darkPalette.ts";

export interface Backdrop extends Grounds {
  /** A picture lies there, and the text was made for it. */
  isOnPicture?: boolean;
}

export interface Inks {
  designedInk: Rgb;
  ink: Rgb;
}

/** What an element finds around it. */
export type Surroundings = Backdrop & Inks;

export const pageSurroundings = (page: Rgb): Surroundings => ({
  designedGround: LIGHT_THEME.ground,
  grounds: [page],
  designedInk: LIGHT_THEME.ink,
  ink: DARK_THEME.ink,
});
