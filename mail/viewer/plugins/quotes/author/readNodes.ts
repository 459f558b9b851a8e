/** Their text is never shown as words. */
const UNREAD = /^(inline-image|script|style|template|textarea|title)$/i;

export function isPicture(node: Node): boolean {
  return /^(?:img|inline-image)$/i.test(node.nodeName);
}

/**
 * Reads a node, its siblings and all that lies in them, forwards or backwards. The visitor meets
 * every node twice, at both of its edges, and ends the reading by answering false.
 */
export function readNodes(
  start: Node | null,
  isBackward: boolean,
  visit: (node: Node, isLeaving: boolean) => boolean,
): boolean {
  const top = start?.parentNode;
  let node = start;
  while (node) {
    if (!visit(node, false)) {
      return false;
    }
    const child = isBackward ? node.lastChild : node.firstChild;
    if (child && !UNREAD.test(node.nodeName)) {
      node = child;
      continue;
    }
    let next: Node | null = null;
    while (node && !next) {
      if (!visit(node, true)) {
        return false;
      }
      next = isBackward ? node.previousSibling : node.nextSibling;
      node = node.parentNode === top ? null : node.parentNode;
    }
    node = next;
  }
  return true;
}
