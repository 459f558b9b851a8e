import { hasNeighbour } from "./hasNeighbour.ts";

/** Replaces what the range holds by the text; the range then covers all its lines. */
export function insertText(text: string, range: Range): void {
  const inserted = document.createDocumentFragment();
  const [first = "", ...others] = text.split("\n");
  let last = document.createTextNode(first);
  inserted.append(last);
  for (const line of others) {
    last = document.createTextNode(line);
    inserted.append(document.createElement("br"), last);
  }
  range.deleteContents();
  range.insertNode(inserted);
  // A line break that ends its block opens no line: the caret would stay above it.
  if (last.data === "" && others.length > 0 && !hasNeighbour(last, "nextSibling")) {
    last.after(document.createElement("br"));
  }
}
