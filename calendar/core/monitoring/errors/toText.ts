/** Anything can be thrown, also records that can't become a text. */
export function toText(value: unknown): string {
  try {
    return String(value);
  } catch {
    return "[object Object]";
  }
}
