/*
 * Shows one button with two faces, for opening or folding a whole tree; the caller decides which
 * and supplies the action. The choice sets the label and also the class name by which the tests
 * find the button.
 */
import { useContext } from "react";
import { ExternalsContext } from "../../../contexts.tsx";
import { GlyphIcon } from "../../../glyphs/GlyphIcon.tsx";
import { Arrow } from "../../../glyphs/icons.tsx";
import { QuoteExpandButton } from "./QuoteExpandButton.tsx";
import styles from "./RootQuote.module.css";

/**
 * The one arrow is turned over for folding; it is drawn only on touch.
 */
const HALF_TURN = { transform: "rotate(180deg)" };

/** Opens the whole tree when some of it is folded, else folds it. */
export function ThreadButton({
  isFolded,
  isTouchBehaviour,
  onClick,
}: {
  /**
   * Left out, it means that the tree is open and a click folds it.
   */
  isFolded?: boolean;
  isTouchBehaviour: boolean;
  onClick(): void;
}) {
  const { jsI18n } = useContext(ExternalsContext);
  return (
    <QuoteExpandButton
      className={`${styles.expander} qa-MessageViewer-RootQuote-${isFolded ? "Expand" : "Collapse"}All`}
      onClick={onClick}
      isTouchBehaviour={isTouchBehaviour}
    >
      {jsI18n(isFolded ? "quotesExpandAll" : "quotesCollapseAll")}
      {isTouchBehaviour && (
        <GlyphIcon glyph={Arrow} size={16} style={isFolded ? undefined : HALF_TURN} />
      )}
    </QuoteExpandButton>
  );
}
