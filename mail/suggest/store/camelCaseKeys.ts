/** A copy with every key in camel case, at every depth. */
export function camelCaseKeys(value: unknown): unknown {
  if (Array.isArray(value)) {
    return value.map(camelCaseKeys);
  }
  if (typeof value !== "object" || value === null) {
    return value;
  }
  const copy: Record<string, unknown> = {};
  for (const [key, held] of Object.entries(value)) {
    // If two keys come out alike, the later one wins.
    copy[toCamelCase(key)] = camelCaseKeys(held);
  }
  return copy;
}

/**
 * "show_text" gives "showText"; "_id" first gives "Id", and lowering the first letter makes it
 * "id".
 */
function toCamelCase(key: string): string {
  const joined = key.replace(/[_\-\s]+(.?)/g, (_, next: string) => next.toUpperCase());
  return joined.charAt(0).toLowerCase() + joined.slice(1);
}
