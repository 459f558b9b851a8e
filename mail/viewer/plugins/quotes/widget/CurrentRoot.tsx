import { useContext, useMemo } from "react";
import { createPortal } from "react-dom";
import { QuotesContext, QuotesStateContext } from "../contexts.tsx";
import type { QuoteData, QuoteTreeState } from "../types.ts";
import { Quote } from "./Quote.tsx";
import { QuotedContent } from "./QuotedContent.tsx";
import { type QuoteNode, quotesTransform } from "./quotesTransform.ts";
import { isOpen } from "./quotesTree.ts";
import styles from "./RootQuote.module.css";

/** Reads the quote's markup at every draw: other plugins may have replaced it. */
export function CurrentRoot({
  quoteData,
  isLargeTree,
}: {
  quoteData: QuoteData;
  isLargeTree: boolean;
}) {
  const { quotes } = useContext(QuotesContext);
  const { state } = useContext(QuotesStateContext);
  const { content: markup = "" } = quoteData;
  const parsed = useMemo(() => quotesTransform(markup, (id) => quotes.has(id)), [markup, quotes]);
  if (!markup) {
    return null;
  }
  return (
    <>
      <QuotedContent
        content={parsed.content}
        className={isLargeTree ? styles.hasHorizontalScroll : undefined}
      />
      {/* Side by side, each drawn into its place: nested, a long thread would exhaust the stack. */}
      {getShownQuotes(parsed.quotes, state).map(({ quoteId, place, content }) =>
        createPortal(<Quote quoteId={quoteId} nodeData={content} />, place, quoteId),
      )}
    </>
  );
}

/** Those whose outer quotes are all open. */
function getShownQuotes(quotes: readonly QuoteNode[], state: QuoteTreeState): QuoteNode[] {
  const open = new Set<string | undefined>([undefined]);
  return quotes.filter(({ quoteId, outerQuoteId }) => {
    const isShown = open.has(outerQuoteId);
    if (isShown && isOpen(state.get(quoteId))) {
      open.add(quoteId);
    }
    return isShown;
  });
}
