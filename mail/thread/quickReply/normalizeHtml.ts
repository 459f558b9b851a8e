/** Editors turn blanks into no-break blanks and back; the text stays the same. */
export function normalizeHtml(html: string | undefined): string | undefined {
  return html?.replace(/&nbsp;|[\u00a0\u202f]/g, " ");
}
