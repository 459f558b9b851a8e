import type { FactPiece, FactWidget } from "./types.ts";

/** Gives each piece of an address a container of its own, as far as the piece still stands there. */
export function setupFactWidget(
  pieces: readonly FactPiece[],
  registerWidget: (node: Element) => string,
): FactWidget[] {
  const widgets: FactWidget[] = [];
  for (const piece of pieces) {
    const text = cutOut(piece);
    // White space alone may stand between table cells, where a container would make one more.
    const container = /\S/.test(text.data) ? wrapFactNode(text) : undefined;
    if (container) {
      widgets.push({ widgetId: registerWidget(container), text: text.data });
    }
  }
  return widgets;
}

function cutOut({ node, nodeStart, nodeEnd, isFullMatch }: FactPiece): Text {
  if (isFullMatch) {
    return node;
  }
  const [before] = nodeEnd < node.length ? splitTextNode(node, nodeEnd) : [node];
  return nodeStart > 0 ? splitTextNode(before, nodeStart)[1] : before;
}

/**
 * Replaces the node by two. The old one leaves the body, so that another address that was found in
 * it knows that its offsets no longer hold.
 */
function splitTextNode(node: Text, position: number): [before: Text, after: Text] {
  const before = new Text(node.data.slice(0, position));
  const after = new Text(node.data.slice(position));
  if (node.parentElement) {
    node.replaceWith(before, after);
  }
  return [before, after];
}

function wrapFactNode(node: Text): Element | undefined {
  if (!node.parentNode) {
    return undefined;
  }
  const container = document.createElement("span");
  container.append(node.data);
  node.replaceWith(container);
  return container;
}
