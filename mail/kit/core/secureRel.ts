/** The relation of a link: a window that it opens must not reach back into this one. */
export function secureRel({ target, rel }: { target?: string; rel?: string }): string | undefined {
  const isSecured = target !== "_blank" || rel === undefined || rel.includes("noopener");
  return isSecured ? rel : `${rel} noopener`;
}
