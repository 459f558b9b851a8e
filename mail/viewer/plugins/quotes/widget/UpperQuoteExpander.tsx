/*
 * Surrounds the tree it gets as children with controls and a button, both of which open the quote
 * around that tree. The opened quote then becomes the start of the tree, so repeated clicks lead
 * outwards level by level.
 */
import { type ReactNode, useContext, useState } from "react";
import { ExternalsContext } from "../../../contexts.tsx";
import { QuotesContext } from "../contexts.tsx";
import { defaultColor } from "../controls/getColor.ts";
import { QuoteControls } from "../controls/QuoteControls.tsx";
import { QuoteExpandButton } from "./QuoteExpandButton.tsx";
import styles from "./UpperQuoteExpander.module.css";

/** Leads from the quote that is shown first to the one around it. */
export function UpperQuoteExpander({
  expandQuote,
  quoteId,
  isTouchBehaviour,
  children,
}: {
  expandQuote(quoteId: string): void;
  quoteId: string;
  isTouchBehaviour: boolean;
  children: ReactNode;
}) {
  const { jsI18n } = useContext(ExternalsContext);
  const { Controls = QuoteControls } = useContext(QuotesContext);
  // Set by the button and read by the controls, so both respond to one pointer.
  const [isHovered, setIsHovered] = useState(false);
  const expand = () => expandQuote(quoteId);
  return (
    <div className={styles.wrapper}>
      <Controls
        color={defaultColor}
        meta={undefined}
        isVisuallyCollapsed
        hasChildQuotes
        isCollapsible={false}
        isHovered={isHovered}
        isTouchBehaviour={isTouchBehaviour}
        toggleIsCollapsed={expand}
      />
      <div className={styles.content}>
        <QuoteExpandButton
          className={styles.expanderButton}
          isTouchBehaviour={isTouchBehaviour}
          setIsHovered={setIsHovered}
          onClick={() => {
            expand();
            // The expander may stay for the next quote out. With A around B around C and C shown
            // first, opening B leaves it in place for A, and it shouldn't still look hovered.
            setIsHovered(false);
          }}
        >
          {jsI18n("quotesLater")}
        </QuoteExpandButton>
        {children}
      </div>
    </div>
  );
}
