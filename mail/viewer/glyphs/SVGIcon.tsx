import { GlyphIcon, SIZES } from "./GlyphIcon.tsx";
import { GLYPHS } from "./glyphs.ts";

/** The icon with the whole glyph set; pages that must stay small take `GlyphIcon` and a picture. */
export const SVGIcon = Object.assign(GlyphIcon, { GLYPHS, SIZES });

export { GLYPHS };
export default SVGIcon;
