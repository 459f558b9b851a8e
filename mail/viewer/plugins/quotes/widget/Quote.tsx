/*
 * Draws a single quote from three sources: its data by id, its state in the tree, and its nodes,
 * which come ready from the parsed markup. A folded quote shows a button in place of its author
 * and text, and that button and the controls share one toggle and one hover flag. What opening
 * means is left to the tree: expandQuote opens this quote alone or, on touch, all of them. A
 * change goes up through the context and comes back as a new state.
 */
import { useContext, useEffect, useState } from "react";
import { classNames } from "../../../../shared/classNames.ts";
import { ExternalsContext } from "../../../contexts.tsx";
import { QUOTES_METRIC_ROOT } from "../../../events.ts";
import { QuotesContext, QuotesStateContext } from "../contexts.tsx";
import { getColor } from "../controls/getColor.ts";
import { QuoteControls } from "../controls/QuoteControls.tsx";
import { QuoteMeta } from "../controls/QuoteMeta.tsx";
import { QuoteMetaEmpty } from "../controls/QuoteMetaEmpty.tsx";
import styles from "./Quote.module.css";
import { QuotedContent } from "./QuotedContent.tsx";
import { QuoteExpandButton } from "./QuoteExpandButton.tsx";
import { isOpen } from "./quotesTree.ts";

/** One quote: its controls beside its author and text, or beside the button that opens it. */
export function Quote({ quoteId, nodeData }: { quoteId: string; nodeData: Element }) {
  const { jsI18n, log, avatars, avatarKeyGetter, getAvatar } = useContext(ExternalsContext);
  const { state, isLargeTree, isTouchBehaviour, ...quotesState } = useContext(QuotesStateContext);
  const { quotes, Controls = QuoteControls } = useContext(QuotesContext);
  const quoteData = quotes.get(quoteId);
  const [isHovered, setIsHovered] = useState(false);

  const meta = quoteData?.meta;
  const avatar = meta?.email ? avatars[avatarKeyGetter(meta)] : undefined;
  // An avatar is asked for only when the author has an address and none is there yet. Until one
  // arrives, the colour is worked out from the address.
  useEffect(() => {
    if (!avatar && meta?.email) {
      getAvatar?.(meta);
    }
  }, [meta, avatar, getAvatar]);

  const isVisuallyCollapsed = !isOpen(state.get(quoteId));
  const hasChildQuotes = (quoteData?.children.length ?? 0) > 0;
  // A root with neither author line nor nested quotes can't be folded. With nested quotes but no
  // author line it is collapsible and anonymous, and with a pointer it gets QuoteMetaEmpty in the
  // author's place.
  const isCollapsible = Boolean(meta || quoteData?.parentQuoteId || hasChildQuotes);
  const isAnonymous = isCollapsible && !meta;

  const report = (action: string) => log({ event: [QUOTES_METRIC_ROOT, action] });
  // On touch an open quote ignores the toggle; there the button for the whole tree does the
  // folding.
  const toggleIsCollapsed = () => {
    if (isVisuallyCollapsed) {
      quotesState.expandQuote(quoteId);
      report("Expand quote");
    } else if (!isTouchBehaviour) {
      report("Collapse quote");
      quotesState.collapseQuote(quoteId);
    }
  };

  return (
    <div
      className={classNames(
        styles.wrapper,
        "qa-MessageViewer-Quote-wrapper",
        isLargeTree && styles.hasHorizontalScroll,
        isTouchBehaviour && styles.isTouchBehaviour,
      )}
    >
      <Controls
        color={avatar?.color ?? getColor(meta?.email)}
        meta={meta}
        isVisuallyCollapsed={isVisuallyCollapsed}
        toggleIsCollapsed={toggleIsCollapsed}
        hasChildQuotes={hasChildQuotes}
        isHovered={isHovered}
        isCollapsible={isCollapsible}
        isTouchBehaviour={isTouchBehaviour}
      />
      <div className={styles.content}>
        {isVisuallyCollapsed ? (
          <QuoteExpandButton
            className="qa-MessageViewer-Quote-QuotesEarlier"
            isTouchBehaviour={isTouchBehaviour}
            setIsHovered={setIsHovered}
            onClick={() => {
              toggleIsCollapsed();
              // The click replaces this button with the text, so the pointer-out that would clear
              // the flag may never arrive.
              setIsHovered(false);
            }}
          >
            {jsI18n("quotesEarlier")}
          </QuoteExpandButton>
        ) : (
          <>
            {meta && (
              <QuoteMeta
                {...meta}
                isTouchBehaviour={isTouchBehaviour}
                isEmailClickable={quotesState.isEmailClickable}
                isNameClickable={quotesState.isNameClickable}
              />
            )}
            {isAnonymous && !isTouchBehaviour && <QuoteMetaEmpty onClick={toggleIsCollapsed} />}
            <QuotedContent
              content={nodeData}
              className={classNames(styles.inner, !isTouchBehaviour && styles.muted)}
            />
          </>
        )}
      </div>
    </div>
  );
}
