import { isEmptyElement } from "../shared/nodes.ts";

type Neighbour = (quote: Element) => ChildNode | null;

const EDGES: readonly Neighbour[] = [(quote) => quote.firstChild, (quote) => quote.lastChild];
const SURROUNDINGS: readonly Neighbour[] = [
  (quote) => quote.previousSibling,
  (quote) => quote.nextSibling,
];

/** Removes the empty elements at the edges of a quote and around and in the quotes inside it. */
export function removeBreaksAdjacentToQuote(quote: Element): void {
  removeEmpty(quote, EDGES);
  for (const nested of quote.querySelectorAll("blockquote")) {
    removeEmpty(nested, [...SURROUNDINGS, ...EDGES]);
  }
}

function removeEmpty(quote: Element, neighbours: readonly Neighbour[]): void {
  for (const neighbour of neighbours) {
    for (let node = neighbour(quote); node && isEmptyElement(node); node = neighbour(quote)) {
      node.remove();
    }
  }
}
