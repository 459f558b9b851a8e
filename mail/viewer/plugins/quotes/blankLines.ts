import {
  isBlockquote,
  isEmptyElement,
  isEmptyTextNode,
  isShownWithoutText,
} from "../shared/nodes.ts";

/*
 * Mail programs part quotes from the text by blank lines, and more are left where an author line was.
 * Drawn quotes keep a distance of their own.
 */

export function removeBlankLinesBefore(quote: Element): void {
  let node: Element | null = quote;
  while (node) {
    while (node.previousSibling && isBlank(node.previousSibling)) {
      node.previousSibling.remove();
    }
    if (node.previousSibling?.nodeName === "DIV") {
      trim(node.previousSibling, "lastChild");
    }
    const parent: Element | null = node.parentElement;
    node = !node.previousSibling && parent?.nodeName === "DIV" ? parent : null;
  }
}

export function trimBlankLines(quote: Element): void {
  trim(quote, "firstChild");
  trim(quote, "lastChild");
}

function trim(block: Node, edge: "firstChild" | "lastChild"): void {
  let outer: Node | null = block;
  while (outer) {
    const node: ChildNode | null = outer[edge];
    if (node && isBlank(node)) {
      node.remove();
    } else {
      outer = node?.nodeName === "DIV" ? node : null;
    }
  }
}

function isBlank(node: Node): boolean {
  return (
    node.nodeName === "BR" ||
    isEmptyTextNode(node) ||
    (!isBlockquote(node) &&
      !isShownWithoutText(node) &&
      (isEmptyElement(node) ||
        (node.hasChildNodes() && Array.from(node.childNodes).every(isBlank))))
  );
}
