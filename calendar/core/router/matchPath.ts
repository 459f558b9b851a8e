export interface Match {
  /** The part of the path that the pattern took. */
  url: string;
  isExact: boolean;
  params: Partial<Record<string, string>>;
}

/**
 * Patterns hold fixed segments, choices such as "(day|week)" and named segments such as ":id". They
 * take the path's beginning; with `exact` they must take all of it.
 */
export function matchPath(pathname: string, pattern: string, { exact = false } = {}): Match | null {
  const names = Array.from(pattern.matchAll(/:(\w+)/g), ([, name = ""]) => name);
  const source = pattern
    .replace(/\/$/, "")
    .replace(/\((?!\?)/g, "(?:")
    .replace(/:(\w+)(?=\/|$)/g, "([^/]+)");
  const found = new RegExp(`^${source}(?=/|$)`).exec(pathname);
  if (!found) {
    return null;
  }
  const [url, ...values] = found;
  const isExact = pathname.slice(url.length).replace("/", "") === "";
  return exact && !isExact
    ? null
    : {
        url: url || "/",
        isExact,
        params: Object.fromEntries(names.map((name, index) => [name, decode(values[index] ?? "")])),
      };
}

/** Anybody can write an address with a "%" that means nothing. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
