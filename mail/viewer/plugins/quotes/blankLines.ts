import { isBlockquote, isElement, isEmptyTextNode, isShownWithoutText } from "../shared/nodes.ts";

/*
 * Mail programs part quotes from the text by blank lines, and more are left where an author line was.
 * Drawn quotes keep a distance of their own.
 */

type Edge = "firstChild" | "lastChild";

const OUTWARDS = { firstChild: "previousSibling", lastChild: "nextSibling" } as const;
const INWARDS = { firstChild: "nextSibling", lastChild: "previousSibling" } as const;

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

/** Looks for the content once, however deep it lies: mails nest hundreds of blocks. */
function trim(block: Node, edge: Edge): void {
  const path: Node[] = [];
  for (let node = findContent(block, edge); node && node !== block; node = node.parentNode) {
    path.push(node);
  }
  if (path.length === 0) {
    block.textContent = "";
  }
  for (let node = path.pop(); node; node = node.nodeName === "DIV" ? path.pop() : undefined) {
    for (let blank = node[OUTWARDS[edge]]; blank; blank = node[OUTWARDS[edge]]) {
      blank.remove();
    }
  }
}

const isBlank = (node: Node) => !isContent(node) && !findContent(node, "firstChild");

/** The outermost content at that edge of the block. */
function findContent(block: Node, edge: Edge): Node | null {
  let node: Node | null = block[edge];
  while (node && !isContent(node)) {
    let next: Node | null = node[edge];
    while (!next && node && node !== block) {
      next = node[INWARDS[edge]];
      node = node.parentNode;
    }
    node = next;
  }
  return node;
}

function isContent(node: Node): boolean {
  return isElement(node)
    ? node.nodeName !== "BR" && (isBlockquote(node) || isShownWithoutText(node))
    : !isEmptyTextNode(node);
}
