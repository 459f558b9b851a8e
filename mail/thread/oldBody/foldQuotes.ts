/*
 * Folds the quotes of a mail and switches them one at a time. Each switcher stands directly before
 * its quote and keeps the state in its own attributes; nothing is stored elsewhere.
 */
import "../pageGlobals.ts";

export const SWITCHER = ".js-quote-switcher";

/** Hides every quote behind a switcher of its own, so that a thread opens level by level. */
export function foldQuotes(body: Element): void {
  // Nested quotes are in the list too, and all of them start closed.
  for (const quote of body.querySelectorAll("blockquote")) {
    const switcher = body.ownerDocument.createElement("div");
    switcher.className = "js-quote-switcher message-body__quote-switcher";
    switcher.setAttribute("role", "button");
    quote.before(switcher);
    setOpen(switcher, false);
  }
}

export function switchQuote(switcher: Element): void {
  setOpen(switcher, switcher.getAttribute("data-state") === "closed");
}

function setOpen(switcher: Element, isOpen: boolean): void {
  const { showQuotationTitle, hideQuotationTitle } = Localizations;
  switcher.textContent = isOpen ? hideQuotationTitle : showQuotationTitle;
  switcher.setAttribute("data-state", isOpen ? "opened" : "closed");
  switcher.setAttribute("aria-expanded", String(isOpen));
  // Finds the quote by position, so nothing may be inserted between the two. Inner quotes keep
  // their own state.
  switcher.nextElementSibling?.classList.toggle("is-hidden", !isOpen);
}
