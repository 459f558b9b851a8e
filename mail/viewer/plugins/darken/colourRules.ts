import { type Declared, readStyle } from "./declaration.ts";

export interface ColourRule {
  selector: string;
  specificity: number;
  declared: Declared;
}

const SEPARATORS = /,(?![^([]*[)\]])/;
const count = (text: string, pattern: RegExp) => text.match(pattern)?.length ?? 0;

const specificityOf = (selector: string): number =>
  count(selector, /#/g) * 10_000 +
  count(selector, /\.|\[|:(?!:)/g) * 100 +
  count(selector, /(^|[\s>+~])[a-z]/gi);

function collect(rules: CSSRuleList, found: ColourRule[]): void {
  for (const rule of Array.from(rules)) {
    if (rule instanceof CSSStyleRule) {
      const declared = readStyle(rule.style);
      if (Object.keys(declared).length) {
        for (const selector of rule.selectorText.split(SEPARATORS)) {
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
