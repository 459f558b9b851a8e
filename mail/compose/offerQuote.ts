import { cleanMail, parseInertly } from "../shared/cleanMail.ts";

/** The strip below the content brings the earlier message, once. */
export function offerQuote(suffix: string, onChange: () => void): void {
  const strip = document.getElementById(`show-quoted-content${suffix}`);
  strip?.addEventListener("click", () => {
    strip.remove();
    const quote = cleanMail(parseInertly(Compose.getQuote()));
    document.getElementById(`content${suffix}`)?.append(...(quote?.childNodes ?? []));
    Compose.quoteExpanded();
    onChange();
  });
}
