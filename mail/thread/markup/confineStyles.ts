import { escapeMarkup, toCssEscape } from "../../shared/cleanMail.ts";
import { toLightScheme } from "./lightScheme.ts";
import { withQuotedText } from "./quotedText.ts";
import { renameInSelector } from "./renameOwnClasses.ts";
import { looksAround, splitSelectors } from "./splitSelectors.ts";

/** The body element of one message, whichever renderer has drawn it. */
const bodyOf = (mid: string) => `[data-mid="${mid.replace(/\W/gu, toCssEscape)}"] .message-body`;

/** The body element's own box is the page's: the zoom measures and places it. */
export const BOX_PROPERTIES = [
  ...["width", "min-width", "max-width", "height", "min-height", "max-height", "margin"],
  ...["position", "top", "right", "bottom", "left", "float", "transform", "overflow", "zoom"],
  "box-sizing",
];

const ROOT_NAME = "html|body|:root";
const QUALIFIER = String.raw`[.#][-\w]+|::?[-\w]+|\[[-\w]+(?:[~|^$*]?="[^"\\]*")?\]`;
/** The root of a mail, when what follows lies inside of it. */
const ROOT = new RegExp(`^(${ROOT_NAME})((?:${QUALIFIER})*)(?= *>| +[^ +~|]|$)`, "i");
const BEFORE_ROOT = new RegExp(`^[ >]+(?=${ROOT_NAME})`, "i");
/** Not of a class: that is the wrapper's, which lies in the body and has the children. */
const CHILD_OF_BODY = /^(?:(?:html|:root)\S* (?:> )?)?body *>/i;

/**
 * Rewrites the mail's style elements so that they reach nothing but its own body. Rules that count
 * for a whole page, such as fonts, imports and key frames, go; without a message all go.
 * In a wrapped mail, one more element lies between the body and its children.
 */
export function confineStyles(mail: Element, mid: string | undefined, isWrapped: boolean): void {
  for (const style of mail.querySelectorAll("style")) {
    const { sheet } = style;
    const rules =
      mid === undefined ? undefined : confineRules(sheet?.cssRules, bodyOf(mid), isWrapped);
    if (rules) {
      style.textContent = escapeMarkup(sheet?.media.length ? toMedia(sheet.media, rules) : rules);
      style.removeAttribute("media");
    } else {
      style.remove();
    }
  }
}

function confineRules(rules: CSSRuleList | undefined, scope: string, isWrapped: boolean): string {
  const confined = Array.from(rules ?? [], (rule) => {
    if (rule instanceof CSSStyleRule) {
      return confineRule(rule, scope, isWrapped);
    }
    if (rule instanceof CSSMediaRule) {
      return toMedia(rule.media, confineRules(rule.cssRules, scope, isWrapped));
    }
    if (rule instanceof CSSSupportsRule) {
      return `@supports ${rule.conditionText} {\n${confineRules(rule.cssRules, scope, isWrapped)}}\n`;
    }
    return "";
  });
  return confined.join("");
}

const toMedia = ({ mediaText }: MediaList, rules: string) =>
  `@media ${toLightScheme(mediaText)} {\n${rules}}\n`;

function confineRule(
  { selectorText, style }: CSSStyleRule,
  scope: string,
  isWrapped: boolean,
): string {
  // A picture's address would tell what other messages hold.
  const selectors = splitSelectors(renameInSelector(selectorText))
    .filter((selector) => !looksAround(selector))
    .map((selector) => (isWrapped ? selector.replace(CHILD_OF_BODY, "$& * >") : selector));
  if (selectors.includes("*")) {
    selectors.push("body");
  }
  const targets = withQuotedText(selectors).map(splitRoot);
  const toRule = (wanted: typeof targets) =>
    wanted.length && style.length
      ? `${wanted.map(({ root, inner }) => scope + root + inner).join(", ")} { ${style.cssText} }\n`
      : "";

  // It would turn the colours of the system, and those of fields, to the device's theme.
  style.removeProperty("color-scheme");
  const innerRule = toRule(targets.filter(({ inner }) => inner));
  for (const property of BOX_PROPERTIES) {
    style.removeProperty(property);
  }
  return innerRule + toRule(targets.filter(({ inner }) => !inner));
}

/** Parts the mail's root, which the page's element stands for, from what is looked for inside. */
function splitRoot(selector: string): { root: string; inner: string } {
  let root = "";
  let inner = selector;
  for (let found = ROOT.exec(inner); found; found = ROOT.exec(inner)) {
    const [, name, qualifiers = ""] = found;
    // Always true, and as heavy as the name was. An element inside has the classes of the mail's tag.
    root += `:not(${name})${qualifiers.startsWith(".") ? " > " : ""}${qualifiers}`;
    inner = inner.slice(found[0].length).replace(BEFORE_ROOT, "");
  }
  return { root, inner: inner && ` ${inner.trim()}` };
}
