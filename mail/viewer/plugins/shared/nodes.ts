/** What a reader sees although it holds no text. */
const SHOWN_WITHOUT_TEXT =
  /^(area|audio|base|br|button|canvas|col|command|embed|hr|iframe|img|input|keygen|link|meta|meter|object|param|progress|select|source|svg|table|textarea|track|video|wbr)$/i;
/** Copied text brings white and clear grounds along. */
const GROUND =
  /(?:^|;)\s*background[\w-]*:(?!\s*(white|#fff|rgba?\((255, ?255, ?255|0, ?0, ?0, ?0)|transparent|none|initial|inherit))/i;
const LINE_OR_HEIGHT =
  /(?:^|;)\s*(?:border[\w-]*:(?!\s*0)[^;]*(?:solid|dashed|dotted|double)|height:\s*[1-9])/i;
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
  return SHOWN_WITHOUT_TEXT.test(node.nodeName) || (isElement(node) && isDrawn(node));
}

/**
 * By styles, or the aim of a link. What has an address may be a button that the mail's rules draw.
 * The frame of a quote is none of its content.
 */
function isDrawn(element: Element): boolean {
  const style = element.getAttribute("style") ?? "";
  return (
    element.matches("a[name], a[href]") ||
    (!element.matches("blockquote, q") && (GROUND.test(style) || LINE_OR_HEIGHT.test(style)))
  );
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
    const isAround = child !== undefined && node.contains(child);
    if (isTextNode(node) ? !isEmptyTextNode(node) : isShownWithoutText(node) && !isAround) {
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
