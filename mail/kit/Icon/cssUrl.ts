const ESCAPES: Record<string, string> = {
  "'": "\\'",
  "\\": "\\\\",
  "\n": "\\a ",
  "\r": "\\d ",
  "\f": "\\c ",
};

/** An address as a style names it, whatever signs it holds. */
export function cssUrl(address: string): string {
  return `url('${address.replace(/['\\\n\r\f]/g, (sign) => ESCAPES[sign] ?? "")}')`;
}
