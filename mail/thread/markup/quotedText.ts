/** Stands for the quotation element in quotes that the page draws itself. */
export const QUOTED_TEXT = "quoted-text";

const QUOTATION = /(^|[ >+~(])blockquote(?![-\w])/gi;

/** What a mail's styles say of quotations holds for their stand-ins, too. Ornaments need the frame. */
export function withQuotedText(selectors: readonly string[]): string[] {
  const others = selectors
    .filter((selector) => !selector.includes("::"))
    .map((selector) => selector.replace(QUOTATION, `$1${QUOTED_TEXT}`));
  return [...new Set([...selectors, ...others])];
}
