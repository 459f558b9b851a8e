/*
 * Draws the arrow glyph at size 12, in the arrow style from the quote controls' stylesheet.
 */
import { GlyphIcon } from "../../../glyphs/GlyphIcon.tsx";
import { Arrow } from "../../../glyphs/icons.tsx";
import styles from "./QuoteControls.module.css";

export function ExpanderIcon() {
  return (
    <GlyphIcon
      glyph={Arrow}
      size={12}
      className={`${styles.arrowIcon} qa-MessageViewer-QuoteControls-ExpanderIcon`}
    />
  );
}
