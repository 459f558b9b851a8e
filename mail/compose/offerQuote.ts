import { cleanMail, parseInertly } from "../shared/cleanMail.ts";
import { extractContent } from "../shared/extractContent.ts";

/** The strip below the content brings the earlier message, once. */
export function offerQuote(suffix: string, onChange: () => void): void {
  // Elements of a mail in the content may have the same id.
  const strip = Array.from(document.querySelectorAll(`[id="show-quoted-content${suffix}"]`)).pop();
  strip?.addEventListener("click", () => {
    strip.remove();
    const quote = cleanMail(parseInertly(Compose.getQuote()));
    if (quote) {
      document.getElementById(`content${suffix}`)?.append(extractContent(quote));
    }
    Compose.quoteExpanded();
    onChange();
  });
}
