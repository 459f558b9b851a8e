import { cleanMail, parseInertly } from "../shared/cleanMail.ts";

/** The strip below the content brings the earlier message, once. */
export function offerQuote(suffix: string, onChange: () => void): void {
  // Elements of a mail in the content may have the same id.
  const strip = Array.from(document.querySelectorAll(`[id="show-quoted-content${suffix}"]`)).pop();
  strip?.addEventListener("click", () => {
    strip.remove();
    const quote = cleanMail(parseInertly(Compose.getQuote()));
    document.getElementById(`content${suffix}`)?.append(...(quote?.childNodes ?? []));
    Compose.quoteExpanded();
    onChange();
  });
}
