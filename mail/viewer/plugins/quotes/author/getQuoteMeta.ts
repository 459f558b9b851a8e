import { hasContentExcept } from "../../shared/nodes.ts";
import type { QuoteAuthorMeta } from "../types.ts";
import type { AuthorPart } from "./authorParts.ts";
import { findQuoteAuthor } from "./findQuoteAuthor.ts";
import { findQuoteAuthorInner } from "./findQuoteAuthorInner.ts";
import { getShownTime } from "./getShownTime.ts";

/** Takes the line that introduces a quote out of the document and reads its author from it. */
export function getQuoteMeta(quote: Element): QuoteAuthorMeta | undefined {
  const author = findAndRemoveQuoteAuthor(quote);
  if (!author) {
    return undefined;
  }
  const { name, email, datetime } = author;
  return { name, email, datetime, ts: datetime && getShownTime(datetime) };
}

function findAndRemoveQuoteAuthor(quote: Element): AuthorPart | undefined {
  const before = findQuoteAuthor(quote);
  if (before.author) {
    removeBetween(before.lastNode, before.firstNode);
    return before.author;
  }
  const inner = findQuoteAuthorInner(quote);
  if (inner) {
    inner.tail?.node.deleteData(0, inner.tail.length);
    removeBetween(inner.search.firstNode, inner.search.lastNode);
  }
  return inner?.search.author;
}

/** An element that holds only one end of the range stays. */
function removeBetween(first: Node | undefined, last: Node | undefined): void {
  if (first && last) {
    const links = [first, last].map(({ parentElement }) => parentElement?.closest("a"));
    const range = document.createRange();
    range.setStartBefore(first);
    range.setEndAfter(last);
    range.deleteContents();
    for (const link of links) {
      // With its address it would count as one that the mail draws.
      if (link && !hasContentExcept(link)) {
        link.removeAttribute("href");
      }
    }
  }
}
