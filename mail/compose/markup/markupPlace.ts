import { getParents } from "./getParents.ts";

/** Steps down from the content; the last one counts letters in a text, children in an element. */
export type MarkupPlace = number[];

/** Holds when the markup is parsed again: texts side by side are one then, empty ones are gone. */
export function getPlace(content: Element, container: Node, offset: number): MarkupPlace {
  const before = container.childNodes[offset - 1];
  let node = before instanceof Text ? before : container;
  let position = before instanceof Text ? before.length : offset;
  if (node instanceof Text) {
    while (node.previousSibling instanceof Text) {
      node = node.previousSibling;
      position += node.textContent?.length ?? 0;
    }
  } else {
    position = countParsed(node, node.childNodes[offset]);
  }
  // A step into an empty text would lead into what follows it, a line break for example.
  const isInEmptyText = node instanceof Text && !node.data && !position;
  const place = isInEmptyText ? [] : [position];
  for (const parent of getParents(content, node)) {
    place.unshift(countParsed(parent, node));
    node = parent;
  }
  return place;
}

export function findPlace(content: Node, place: MarkupPlace): [container: Node, offset: number] {
  let node = content;
  for (const step of place.slice(0, -1)) {
    const child = node.childNodes[step];
    if (!child) {
      return [node, node.childNodes.length];
    }
    node = child;
  }
  const length = node instanceof Text ? node.length : node.childNodes.length;
  return [node, Math.min(place[place.length - 1] ?? 0, length)];
}

function countParsed(parent: Node, end: Node | undefined): number {
  let count = 0;
  let isInText = false;
  for (let node = parent.firstChild; node && node !== end; node = node.nextSibling) {
    if (!(node instanceof Text)) {
      count++;
      isInText = false;
    } else if (node.data && !isInText) {
      count++;
      isInText = true;
    }
  }
  return count;
}
