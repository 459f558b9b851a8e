/**
 * From the node's parent out to the content. A form of a quoted mail may name one of its fields
 * "parentNode": a walk by such properties would never end.
 */
export function getParents(content: Element, node: Node): Element[] {
  const parents: Element[] = [];
  const walker = document.createTreeWalker(content);
  walker.currentNode = node;
  for (let parent = walker.parentNode(); parent instanceof Element; parent = walker.parentNode()) {
    parents.push(parent);
  }
  return parents;
}
