import { legacyColour } from "../../viewer/plugins/darken/legacyColour.ts";
import { isPlainLike } from "../card/isPlainLike.ts";
import { BOX_PROPERTIES } from "./confineStyles.ts";

/** On the container, when an element in the place of the page's tags holds the mail. */
export const WRAPPED = "data-is-wrapped";

/** What may stand between the tags of a page: many mails leave out some of them, or their ends. */
const GAP = [
  "\\s+",
  "<!--[^]*?-->",
  // No comment without an end: each would be read to the end of the mail.
  "<(?:!(?!--)|\\?)[^>]*>",
  "<(?:meta|link|base)\\b[^>]*>",
  "<style\\b[^]*?</style>",
  "<title\\b[^]*?</title>",
].join("|");
/** What a mail that is a whole page begins with, before anything that it shows. */
const PAGE_START = new RegExp(
  `^(?:${GAP})*(<html\\b[^>]*>)?(?:${GAP})*` +
    `(?:<head\\b[^]*?</head>)?(?:<head\\b[^>]*>|${GAP})*(<body\\b[^>]*>)?`,
  "i",
);

/**
 * The tags of the page itself are gone from the parsed mail, but its text may be readable only on the
 * ground that they give it, and its lines and tables begin on the side that they name.
 */
export function keepPageLook(mail: HTMLElement, markup: string): void {
  const [, html = "", body = ""] = PAGE_START.exec(markup) ?? [];
  if (!html && !body) {
    return;
  }
  const page = new DOMParser().parseFromString(html + body, "text/html");
  const wrapper = mail.ownerDocument.createElement("div");
  const direction = [page.documentElement.dir, page.body.dir].find((dir) => /rtl|auto/.test(dir));
  if (direction) {
    wrapper.dir = direction;
  }
  const styles = Array.from(
    mail.querySelectorAll("style"),
    ({ textContent }) => textContent,
  ).join();
  // Only where rules name them: others may name the body's own children.
  if (Array.from(page.body.classList).some((name) => styles.includes(`.${name}`))) {
    wrapper.className = page.body.className;
  }
  if (styles && wrapper.attributes.length) {
    // Rules for the window, or for every element inside, would end the mail after a few lines.
    for (const property of BOX_PROPERTIES) {
      wrapper.style.setProperty(property, "initial", "important");
    }
  }
  if (isPlainLike(undefined, markup)) {
    // Such mails have the card's colours: black text would stay black in a dark one.
    page.body.removeAttribute("text");
  }
  const rules = toRules(page.body);
  if (rules) {
    const style = mail.ownerDocument.createElement("style");
    style.textContent = rules;
    mail.prepend(style);
  }
  if (wrapper.attributes.length) {
    // Styles stay before it, or the first line would keep a distance of its own.
    for (const node of Array.from(mail.childNodes)) {
      if (node.nodeName !== "STYLE") {
        wrapper.append(node);
      }
    }
    mail.append(wrapper);
    mail.setAttribute(WRAPPED, "");
  }
}

/** Attributes are weaker than the mail's own rules for its body, inline styles stronger. */
function toRules(body: HTMLElement): string {
  const ground = body.getAttribute("bgcolor");
  const text = body.getAttribute("text");
  const link = body.getAttribute("link");
  const old = body.ownerDocument.createElement("div").style;
  old.backgroundColor = ground ? legacyColour(ground) : "";
  old.color = text ? legacyColour(text) : "";
  // Links of the card's colour are readable on its own ground.
  const links = ground && link ? `a { color: ${legacyColour(link)} }\n` : "";
  return toRule("body", old) + links + toRule("html body", body.style);
}

const toRule = (selector: string, { cssText }: CSSStyleDeclaration) =>
  cssText && `${selector} { ${cssText} }\n`;
