/** An anchor that leads somewhere. */
export const isLink = (node: Node): node is Element =>
  node instanceof Element && node.tagName.toUpperCase() === "A" && node.hasAttribute("href");

export const getUrl = (link: Element) => link.getAttribute("href") ?? "";

/** Elements that lie in another one of the list go. */
export const keepTopElems = (elements: readonly Element[]): Element[] =>
  elements.filter((inner) => !elements.some((outer) => outer !== inner && outer.contains(inner)));

export const getTopLinks = (element: Element): Element[] =>
  keepTopElems([...element.querySelectorAll("a[href]")]);

/** The outermost link around the node, up to the context. */
export function getFarthestLink(node: Node, context: Element): Element | undefined {
  let farthest: Element | undefined;
  for (let parent = node.parentNode; parent; parent = parent.parentNode) {
    if (isLink(parent)) {
      farthest = parent;
    }
    if (parent === context) {
      break;
    }
  }
  return farthest;
}

type Box = Pick<DOMRect, "top" | "right" | "bottom" | "left">;

const isOverlapping = (one: Box, other: Box) =>
  one.top < other.bottom &&
  other.top < one.bottom &&
  one.left < other.right &&
  other.left < one.right;

/** On the screen, and not cut off by anything around it. */
export function isVisible(link: Element): boolean {
  const box = link.getBoundingClientRect();
  const { availWidth: right, availHeight: bottom } = screen;
  if (box.height === 0 || !isOverlapping(box, { top: 0, left: 0, right, bottom })) {
    return false;
  }
  for (let around = link.parentElement; around && around !== document.body; ) {
    if (!isOverlapping(box, around.getBoundingClientRect())) {
      return false;
    }
    around = around.parentElement;
  }
  return true;
}
