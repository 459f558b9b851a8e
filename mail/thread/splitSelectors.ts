/** An escape, a string or a single character. */
const TOKEN = /\\.|"(?:\\.|[^"\\])*"|./g;

/** Splits a list at its own commas, not at those in brackets and strings. */
export function splitSelectors(list: string): string[] {
  const selectors = [""];
  let depth = 0;
  for (const token of list.match(TOKEN) ?? []) {
    if (token === "," && depth === 0) {
      selectors.push("");
    } else {
      depth += Number(/^[([]$/.test(token)) - Number(/^[)\]]$/.test(token));
      selectors[selectors.length - 1] += token;
    }
  }
  return selectors.map((selector) => selector.trim());
}
