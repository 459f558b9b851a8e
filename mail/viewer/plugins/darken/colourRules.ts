import { splitSelectors } from "../../../thread/markup/splitSelectors.ts";
import { type Declared, readStyle } from "./declaration.ts";

export interface ColourRule {
  selector: string;
  specificity: number;
  declared: Declared;
}

const count = (text: string, pattern: RegExp) => text.match(pattern)?.length ?? 0;

function specificityOf(selector: string): number {
  // What stands in such brackets counts, not the name before them.
  const parts = selector.replace(/"[^"]*"/g, "").replace(/:(not|is|has)\(/g, "(");
  return (
    count(parts, /#/g) * 10_000 +
    count(parts, /\.|\[|:/g) * 100 +
    count(parts, /(^|[\s>+~(])[a-z]/gi)
  );
}

function collect(rules: CSSRuleList, found: ColourRule[]): void {
  for (const rule of Array.from(rules)) {
    if (rule instanceof CSSStyleRule) {
      const declared = readStyle(rule.style);
      if (Object.keys(declared).length) {
        for (const selector of splitSelectors(rule.selectorText)) {
          found.push({ selector, specificity: specificityOf(selector), declared });
        }
      }
    } else if (rule instanceof CSSMediaRule && matchMedia(rule.media.mediaText).matches) {
      collect(rule.cssRules, found);
    } else if (rule instanceof CSSSupportsRule && CSS.supports(rule.conditionText)) {
      collect(rule.cssRules, found);
    }
  }
}

/** What a mail's own style elements say about colours, the weakest rule first. */
export function readColourRules(styles: Iterable<Element>): ColourRule[] {
  const found: ColourRule[] = [];
  // A style element has rules only within a document; in this one it loads and changes nothing.
  const { head } = document.implementation.createHTMLDocument("");
  for (const { textContent } of styles) {
    const style = document.createElement("style");
    style.textContent = textContent;
    const { sheet } = head.appendChild(style);
    if (sheet) {
      collect(sheet.cssRules, found);
    }
  }
  return found.sort((one, other) => one.specificity - other.specificity);
}
