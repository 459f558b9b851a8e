import DOMPurify from "dompurify";

const KEPT = {
  ADD_TAGS: ["inline-image", "object", "embed", "param"],
  ADD_ATTR: ["target", "wmode", "hspace", "vspace", "frame", "rules", "bordercolor"],
  FORBID_TAGS: ["template"],
  FORBID_ATTR: [
    // These can lift an element out of the mail's box, over the whole page.
    ...["popover", "popovertarget", "popovertargetaction", "command", "commandfor"],
    // Screen readers would find the page's controls inside the mail, or not at all.
    ...["aria-owns", "aria-modal"],
    // By it elements get back what the page has taken from them: others would get an address, too.
    "data-spam-item-id",
  ],
  FORCE_BODY: true,
  ALLOW_UNKNOWN_PROTOCOLS: true,
  // It would take the names of form fields for an attack.
  SANITIZE_DOM: false,
};

/** What a form lists under its name or id. */
const FIELDS = "button, fieldset, img, inline-image, input, object, output, select, textarea";

/**
 * A stray "<" makes an attribute of each word up to the next ">", and the cleaner's work grows with
 * the square of their number. No element needs as many.
 */
const STRAY_ATTRIBUTES = /(<[^ <>]*)(?: [^ ][^ =]*="[^"]*"){1000,}/g;

/** Each cut may make the next such element. Only mails that are written for that need more than two. */
const MAX_ROUNDS = 10;

/** Nothing loads or runs in the document that the element belongs to. */
export function parseInertly(markup: string): HTMLElement {
  const container = document.implementation.createHTMLDocument("").createElement("div");
  container.innerHTML = markup;
  return container;
}

export const toCssEscape = (character: string) => `\\${character.codePointAt(0)?.toString(16)} `;

/** Inside of CSS strings, the only place where it matters, the text stays the same. */
export const escapeMarkup = (css: string) => css.replace(/<(?=[/!?\w])/g, toCssEscape);

/** Far more than any mail needs. Browsers die of styles some thousand deep, and the page with them. */
const MAX_DEPTH = 500;

function isTooDeep(css: string): boolean {
  let depth = 0;
  // Most attributes are too short for it.
  const brackets = css.length > MAX_DEPTH ? css.match(/[(){}]/g) : null;
  return (brackets ?? []).some((bracket) => {
    depth = /[({]/.test(bracket) ? depth + 1 : Math.max(depth - 1, 0);
    return depth > MAX_DEPTH;
  });
}

// Not only "style" holds styles: drawings have them in "fill", "width" and many more.
DOMPurify.addHook("uponSanitizeAttribute", (_element, attribute) => {
  attribute.keepAttr = !isTooDeep(attribute.attrValue);
});

/**
 * The container's content without anything that could run. Every script of a page can reach the
 * native application, so all markup that comes from a mail passes through this.
 */
export function cleanMail(container: HTMLElement, rounds = MAX_ROUNDS): Element | null {
  for (const style of container.querySelectorAll("style")) {
    const css = style.textContent ?? "";
    // The cleaner would take a comment or a string in it for hidden markup and drop the element.
    style.textContent = isTooDeep(css) ? "" : escapeMarkup(css.replace(/<!--/g, ""));
  }
  dropHidingNames(container);
  const markup = container.innerHTML;
  const spared = markup.replace(STRAY_ATTRIBUTES, "$1");
  if (spared !== markup) {
    // What stood in a comment may be an element now.
    return rounds > 1 ? cleanMail(parseInertly(spared), rounds - 1) : null;
  }
  const mail = DOMPurify.sanitize(markup, { ...KEPT, RETURN_DOM: true });
  if (mail) {
    dropEmbeddedPages(mail);
    dropDocumentNames(mail);
  }
  return mail;
}

/**
 * A form gives its field in place of a member of the same name: after one called "previousSibling"
 * no walk through the mail would end. Names that forms may need, such as "action", stay.
 */
function dropHidingNames(container: HTMLElement): void {
  for (const field of container.querySelectorAll(FIELDS)) {
    for (const attribute of ["name", "id"]) {
      const value = field.getAttribute(attribute) ?? "";
      if (/[A-Z]|^attributes$/.test(value) && value in HTMLFormElement.prototype) {
        field.removeAttribute(attribute);
      }
    }
  }
}

/**
 * The server alone decides whether an address gives a page, whatever type the mail declares. A type
 * without an address makes an empty frame, and links of the mail could open their pages in it.
 */
function dropEmbeddedPages(mail: Element): void {
  for (const embedded of mail.querySelectorAll("embed, object")) {
    embedded.removeAttribute("src");
    embedded.removeAttribute("type");
  }
  for (const param of mail.querySelectorAll("param:not([name=wmode i])")) {
    param.removeAttribute("value");
  }
}

/** A title names the page, and `<img name="createElement">` hides the document's own method. */
function dropDocumentNames(mail: Element): void {
  for (const title of mail.querySelectorAll("title")) {
    // Drawings have titles too.
    if (title instanceof HTMLTitleElement) {
      title.remove();
    }
  }
  for (const element of mail.querySelectorAll("img, inline-image, form, object, embed")) {
    for (const attribute of ["name", "id"]) {
      // A form's fields may hide its `getAttribute`.
      const value = element.attributes.getNamedItem(attribute)?.value;
      if (value !== undefined && value in Document.prototype) {
        element.removeAttribute(attribute);
      }
    }
  }
}
