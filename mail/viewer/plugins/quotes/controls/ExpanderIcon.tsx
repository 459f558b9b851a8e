import { GLYPHS, SVGIcon } from "../../../glyphs/SVGIcon.tsx";
import styles from "./QuoteControls.module.css";

export function ExpanderIcon() {
  return (
    <SVGIcon
      glyph={GLYPHS.arrow}
      size={12}
      className={`${styles.arrowIcon} qa-MessageViewer-QuoteControls-ExpanderIcon`}
    />
  );
}
