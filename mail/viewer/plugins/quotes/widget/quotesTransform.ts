import { QUOTED_TEXT } from "../../../../thread/markup/quotedText.ts";
import { removeBlankLinesBefore, trimBlankLines } from "../blankLines.ts";

/** A quote taken out of the markup around it. */
export interface QuoteNode {
  quoteId: string;
  /** The quote around this one, when there is one. */
  outerQuoteId: string | undefined;
  /** Stands in the markup where the quote goes. */
  place: Element;
  /** What is quoted, with the places of the quotes in it. */
  content: Element;
}

export interface QuotedMarkup {
  content: Element;
  /** In document order. */
  quotes: QuoteNode[];
}

/**
 * Takes the known quotes out of the markup, so that each can be a component. All else stays the
 * very nodes that the markup describes; until they are drawn, nothing in them loads.
 */
export function quotesTransform(markup: string, isQuote: (id: string) => boolean): QuotedMarkup {
  const { ownerDocument } = document.createElement("template").content;
  const content = ownerDocument.createElement("div");
  content.innerHTML = markup;

  const known = new Map<string, HTMLElement>();
  for (const element of content.querySelectorAll<HTMLElement>("blockquote[data-quote-id]")) {
    const quoteId = element.getAttribute("data-quote-id") ?? "";
    if (isQuote(quoteId) && !known.has(quoteId)) {
      known.set(quoteId, element);
      trimBlankLines(element);
      removeBlankLinesBefore(element);
    }
  }
  // From the innermost out, so that no text is moved along with the quotes around it.
  const quotes = [...known].reverse().map(([quoteId, element]): QuoteNode => {
    let outer = element.parentElement;
    while (outer && known.get(outer.getAttribute("data-quote-id") ?? "") !== outer) {
      outer = outer.parentElement;
    }
    const place = ownerDocument.createElement("div");
    // So that the line stands on the side where the text begins.
    if (element.dir) {
      place.dir = element.dir;
    }
    element.replaceWith(place);
    return {
      quoteId,
      outerQuoteId: outer?.getAttribute("data-quote-id") ?? undefined,
      place,
      content: takeContent(element),
    };
  });
  return { content, quotes: quotes.reverse() };
}

/** The quotation under another name: its text may be readable only on the ground that it brings. */
function takeContent(quote: HTMLElement): Element {
  const content = quote.ownerDocument.createElement(QUOTED_TEXT);
  for (const attribute of Array.from(quote.attributes)) {
    // Moved, not set anew: markup may name attributes as scripts mustn't.
    content.setAttributeNode(quote.removeAttributeNode(attribute));
  }
  while (quote.firstChild) {
    content.appendChild(quote.firstChild);
  }
  return content;
}
