/** An escape, a string or a single character. */
const TOKEN = /\\.|"(?:\\.|[^"\\])*"|./g;

/**
 * How browsers write down selectors. Some that they can't read they hand on as they found them,
 * where quotes, comments and addresses hide commas and whole rules.
 */
const WELL_WRITTEN = /^(?:\\.|"(?:\\.|[^"\\\n])*"|:(?!url\()[-\w]+\(|[^"'\\/({}&\n\r\f])*$/i;

/** Splits a list at its own commas, not at those in brackets and strings. */
export function splitSelectors(list: string): string[] {
  if (!WELL_WRITTEN.test(list)) {
    return [];
  }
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

/**
 * Whether the selector asks for elements around the one it selects: in `p:is(.a *)` the first may
 * lie anywhere in the page.
 */
export function looksAround(selector: string): boolean {
  const tokens = selector.match(TOKEN) ?? [];
  let depth = 0;
  return tokens.some((token, index) => {
    depth += Number(token === "(") - Number(token === ")");
    return depth > 0 && token === " " && tokens[index - 1] !== ",";
  });
}
