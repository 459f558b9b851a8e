/**
 * Puts content into a copy of the place that it has, or will have, in the page. The mail's selectors
 * match there as they do in the page, and nothing of it loads or runs. Returns the copy of the root.
 */
export function standIn(content: Node, place: Element, root: Element): Element {
  const inert = content.ownerDocument ?? document;
  let copyOfRoot = inert.importNode(place, false);
  let inner: Node = content;
  for (let outer: Element | null = place; outer; outer = outer.parentElement) {
    const copy = inert.importNode(outer, false);
    copy.appendChild(inner);
    inner = copy;
    if (outer === root) {
      copyOfRoot = copy;
    }
  }
  return copyOfRoot;
}
