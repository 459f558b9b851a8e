/** Seen without holding any text. */
const PICTURES =
  "img, video, audio, canvas, svg, object, iframe, hr, input, textarea, select, button, " +
  '[background], [style*="url("]';

export function isEmpty(element: HTMLElement): boolean {
  return (
    // biome-ignore lint/performance/useDomNodeTextContent: counts what is seen, such as a cell
    element.innerText === "" &&
    // Styles and hidden texts belong to the mail.
    !element.textContent?.trim() &&
    !element.matches(PICTURES) &&
    !element.querySelector(PICTURES)
  );
}

/** Whether anything on the node's line stands on this side of it. */
export function hasNeighbour(node: Node, side: "previousSibling" | "nextSibling"): boolean {
  for (let beside = node[side]; beside; beside = beside[side]) {
    if (beside.nodeName === "BR") {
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
