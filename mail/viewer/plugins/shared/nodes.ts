/** What a reader sees although it holds no text. */
const SHOWN_WITHOUT_TEXT =
  /^(area|audio|base|br|canvas|col|command|embed|hr|iframe|img|input|keygen|link|meta|object|param|select|source|svg|textarea|track|video|wbr)$/i;
const BLOCK =
  /^(address|blockquote|center|div|fieldset|form|h[1-6]|hr|isindex|menu|ol|p|pre|table|ul)$/i;

export function isElement(node: Node | null): node is Element {
  return node?.nodeType === Node.ELEMENT_NODE;
}

export function isTextNode(node: Node | null): node is Text {
  return node?.nodeType === Node.TEXT_NODE;
}

export function isBlockNode(node: Node): boolean {
  return BLOCK.test(node.nodeName);
}

export function isAnchor(node: Node): node is HTMLAnchorElement {
  return node instanceof HTMLAnchorElement;
}

/** Both kinds of quotation, not the block alone. */
export function isBlockquote(node: Node): node is Element {
  return /^(blockquote|q)$/i.test(node.nodeName);
}

export function isRootQuote(quote: Node): boolean {
  return !quote.parentElement?.closest("blockquote, q");
}

export function isEmptyTextNode(node: Node): boolean {
  return isTextNode(node) && !/\S/.test(node.data);
}

export function isShownWithoutText(node: Node): boolean {
  return SHOWN_WITHOUT_TEXT.test(node.nodeName);
}

export function isEmptyElement(node: Node): boolean {
  return isElement(node) && !isShownWithoutText(node) && !hasContentExcept(node);
}

/** Stops at the first visible character, so that asking about a long thread costs nothing. */
export function hasContentExcept(parent: Element, child?: Element): boolean {
  const nodes = document.createTreeWalker(
    parent,
    NodeFilter.SHOW_ELEMENT | NodeFilter.SHOW_TEXT,
    (node) => (node === child ? NodeFilter.FILTER_REJECT : NodeFilter.FILTER_ACCEPT),
  );
  while (nodes.nextNode()) {
    const node = nodes.currentNode;
    if (isTextNode(node) ? !isEmptyTextNode(node) : isShownWithoutText(node)) {
      return true;
    }
  }
  return false;
}

/** In document order. A callback may change what lies below its node; the walk sees the change. */
export function traverseDOMDepthFirst(
  root: Node,
  checker: (node: Node) => boolean,
  callback: (node: Node) => void,
  skipChecker?: (node: Node) => boolean,
): void {
  const stack = [root];
  for (let node = stack.pop(); node; node = stack.pop()) {
    if (skipChecker?.(node)) {
      continue;
    }
    if (checker(node)) {
      callback(node);
    }
    for (let child = node.lastChild; child; child = child.previousSibling) {
      stack.push(child);
    }
  }
}
