import { isBlockNode, isBlockquote, isTextNode } from "../../shared/nodes.ts";
import { AuthorSearch } from "./AuthorSearch.ts";
import { isPicture, readNodes } from "./readNodes.ts";

/** Looks for the author line before the quote, no higher than beside the quote's parent. */
export function findQuoteAuthor(quote: Element): AuthorSearch {
  const search = new AuthorSearch(true);
  // Read from its end, a line begins with its text or with the break that ends it.
  let isLineOpen = false;
  const endLine = () => {
    const goesOn = !isLineOpen || search.endLine();
    isLineOpen = false;
    return goesOn;
  };
  const visit = (node: Node, isLeaving: boolean): boolean => {
    if (isBlockquote(node)) {
      return false;
    }
    if (isBlockNode(node)) {
      return endLine() && (isLeaving || !search.author);
    }
    if (isLeaving) {
      return true;
    }
    if (isTextNode(node)) {
      const goesOn = search.addText(node);
      isLineOpen ||= search.hasLine;
      return goesOn;
    }
    if (node.nodeName === "BR") {
      const goesOn = endLine();
      isLineOpen = true;
      return goesOn;
    }
    return !isPicture(node) || !search.hasText;
  };

  const parent = quote.parentNode;
  if (readNodes(quote.previousSibling, true, visit) && parent) {
    if (!isBlockNode(parent) || endLine()) {
      readNodes(parent.previousSibling, true, visit);
    }
  }
  search.end();
  return search;
}
