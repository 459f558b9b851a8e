import { isBlockNode, isBlockquote, isEmptyTextNode, isTextNode } from "../../shared/nodes.ts";
import { AuthorSearch } from "./AuthorSearch.ts";
import { REG_AUTHOR_PART_CONTEXT } from "./authorParts.ts";
import { isPicture, readNodes } from "./readNodes.ts";

export interface InnerAuthor {
  search: AuthorSearch;
  /** The text that begins with the end of the author line, and the length of that end. */
  tail?: { node: Text; length: number };
}

/** Looks for the author line at the start of the quote; something must be left to quote. */
export function findQuoteAuthorInner(quote: Element): InnerAuthor | undefined {
  const search = new AuthorSearch(false);
  let tail: InnerAuthor["tail"];
  let isInBlock = false;
  // In a block, the first line is the author's or none is.
  const endLine = () => search.endLine() && !(isInBlock && search.hasText && !search.author);

  readNodes(quote.firstChild, false, (node, isLeaving) => {
    if (isBlockquote(node)) {
      return false;
    }
    if (isBlockNode(node)) {
      const goesOn = !search.hasLine || endLine();
      isInBlock = true;
      return goesOn && (isLeaving || !search.author);
    }
    if (isLeaving) {
      return true;
    }
    if (isTextNode(node)) {
      const length = REG_AUTHOR_PART_CONTEXT.exec(node.data)?.[0].length ?? 0;
      if (length && /\S/.test(node.data.slice(length)) && search.hasLine && !search.author) {
        if (search.endWith(node.data.slice(0, length))) {
          tail = { node, length };
          return false;
        }
      }
      return search.addText(node);
    }
    if (node.nodeName === "BR") {
      return endLine();
    }
    return !isPicture(node) || !search.hasText;
  });
  if (!tail) {
    search.end();
  }
  const { lastNode } = search;
  if (!lastNode || !(tail || hasTextAfter(quote, lastNode))) {
    return undefined;
  }
  return { search, ...(tail && { tail }) };
}

/** Text that follows inside the quote or beside it, before the next quotation. */
function hasTextAfter(quote: Element, last: Node): boolean {
  let isFound = false;
  const goesOn = (node: Node) => {
    isFound ||= isTextNode(node) && !isEmptyTextNode(node);
    return !isFound && !isBlockquote(node);
  };
  let node: Node | null = last;
  while (node && node !== quote.parentNode && readNodes(node.nextSibling, false, goesOn)) {
    node = node.parentNode;
  }
  return isFound;
}
