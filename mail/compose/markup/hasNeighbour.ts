/*
 * Walks outwards from a node, over its siblings and then those of its inline parents, until text,
 * a picture, a break or a block settles the answer.
 */
import { isEmpty } from "./isEmpty.ts";

/** Whether anything on the node's line stands on this side of it. */
export function hasNeighbour(node: Node, side: "previousSibling" | "nextSibling"): boolean {
  for (let beside = node[side]; beside; beside = beside[side]) {
    if (beside.nodeName === "BR") {
      // A br behind the node ends this line and belongs to it; one before it ended the previous
      // line.
      return side === "nextSibling";
    }
    if (beside instanceof Element && !isInline(beside)) {
      return false;
    }
    if (beside instanceof HTMLElement ? !isEmpty(beside) : beside.textContent?.trim()) {
      return true;
    }
  }
  const parent = node.parentElement;
  return parent !== null && isInline(parent) && hasNeighbour(parent, side);
}

const isInline = (element: Element) => getComputedStyle(element).display.startsWith("inline");
