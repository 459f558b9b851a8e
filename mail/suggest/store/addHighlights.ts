/*
 * Turns a text and its ranges into markup in one walk over the code units, replacing special
 * characters on the way.
 */
import type { HighlightRange } from "./types.ts";

const REFERENCES = new Map([
  ["&", "&amp;"],
  ["<", "&lt;"],
  [">", "&gt;"],
  ['"', "&quot;"],
  ["'", "&#39;"],
]);

/** The text as markup, with the ranges in highlighting elements. */
export function addHighlights(
  text: string | undefined,
  ranges: HighlightRange[] | undefined,
): string | undefined {
  if (!text || !ranges) {
    return text;
  }
  let markup = "";
  // The step past the last unit closes a range that ends with the text, as 2 to 4 does in "mail".
  for (let at = 0; at <= text.length; at++) {
    if (at < text.length && ranges.some(({ s }) => s === at)) {
      markup += '<span class="msearch-highlight">';
    }
    if (ranges.some(({ e }) => e === at)) {
      markup += "</span>";
    }
    const unit = text.charAt(at);
    markup += REFERENCES.get(unit) ?? unit;
  }
  return markup;
}
