/*
 * Draws one widget's tree of quotes and hands its state and actions to the quotes below through a
 * context. useQuoteTree holds the state, from which come the quote to start with, the button for
 * the whole tree and whether the tree scrolls sideways. If the starting quote has a parent, an
 * expander for that parent goes around it. An action changes the state, and all of this is worked
 * out anew.
 */
import { useContext, useLayoutEffect, useMemo, useRef } from "react";
import { ExternalsContext } from "../../../contexts.tsx";
import type { WidgetProps } from "../../../plugin.ts";
import { QuotesStateContext } from "../contexts.tsx";
import { CurrentRoot } from "./CurrentRoot.tsx";
import { getCurrentRoot, isLargeTree, isOpen } from "./quotesTree.ts";
import styles from "./RootQuote.module.css";
import { ThreadButton } from "./ThreadButton.tsx";
import { UpperQuoteExpander } from "./UpperQuoteExpander.tsx";
import { useQuoteTree } from "./useQuoteTree.ts";

/** One tree of quotes, drawn into the container that stands in the body for it. */
export function RootQuote({ widgetId, node }: WidgetProps) {
  const { jsI18n } = useContext(ExternalsContext);
  const { storage, state, collapseQuote, expandSingle, expandAll, collapseAll } =
    useQuoteTree(widgetId);
  const { isTouchBehaviour, isEmailClickable, isNameClickable } = storage;
  const current = storage.quotes.get(getCurrentRoot(state, storage) ?? "");
  const isLarge = current !== undefined && isLargeTree(state, storage, current.id);

  const boxRef = useRef<HTMLDivElement>(null);
  // Takes the emptied blockquote that registerQuotes left out of the container before the browser
  // paints. On a later run the first child can be the component's own box, which React still
  // needs.
  useLayoutEffect(() => {
    const placeholder = node.firstElementChild;
    // One that still has its text was never folded: it is all there is of the quote.
    if (placeholder !== boxRef.current && !placeholder?.textContent) {
      placeholder?.remove();
    }
  }, [node]);

  // On touch any folded quote opens the whole tree, as expandAll ignores the id it is given.
  const quotesState = useMemo(
    () => ({
      state,
      collapseQuote,
      expandQuote: isTouchBehaviour ? expandAll : expandSingle,
      isLargeTree: isLarge,
      isTouchBehaviour,
      isEmailClickable,
      isNameClickable,
    }),
    [
      state,
      collapseQuote,
      expandAll,
      expandSingle,
      isLarge,
      isTouchBehaviour,
      isEmailClickable,
      isNameClickable,
    ],
  );

  // Without a quote to start from, nothing is drawn. The return stands after the hooks because
  // React needs the same ones at every draw.
  if (!current) {
    return null;
  }
  const quotes = <CurrentRoot quoteData={current} isLargeTree={isLarge} />;
  // Quotes hidden inside a folded one count too. When all are open, only touch offers to fold the
  // tree, and only if it has more than one quote.
  const isFolded = [...state.values()].some((quote) => !isOpen(quote));
  return (
    <QuotesStateContext.Provider value={quotesState}>
      <div
        ref={boxRef}
        className={`${styles.wrapper} qa-MessageViewer-RootQuote-Wrapper`}
        role="group"
        aria-label={jsI18n("quotesLabel")}
      >
        {current.parentQuoteId === undefined ? (
          quotes
        ) : (
          <UpperQuoteExpander
            expandQuote={expandSingle}
            quoteId={current.parentQuoteId}
            isTouchBehaviour={isTouchBehaviour}
          >
            {quotes}
          </UpperQuoteExpander>
        )}
        {isFolded ? (
          <ThreadButton isFolded isTouchBehaviour={isTouchBehaviour} onClick={expandAll} />
        ) : (
          isTouchBehaviour &&
          state.size > 1 && (
            <ThreadButton isTouchBehaviour onClick={() => collapseAll(current.rootQuoteId)} />
          )
        )}
      </div>
    </QuotesStateContext.Provider>
  );
}
