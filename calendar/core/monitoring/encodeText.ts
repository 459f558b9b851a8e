/** Half a surrogate pair, as in a text cut at some length, has no encoding and would throw. */
export function encodeText(text: string): string {
  const whole = text.replace(/[\uD800-\uDBFF][\uDC00-\uDFFF]|[\uD800-\uDFFF]/g, (found) =>
    found.length === 2 ? found : "\uFFFD",
  );
  return encodeURIComponent(whole);
}
