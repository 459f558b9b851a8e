/** Mails bring ids and attributes of their own; only what the page has drawn counts. */
export function findOwnElement(attribute: string, value: string): HTMLElement | undefined {
  const found = document.querySelectorAll<HTMLElement>(`[${attribute}="${CSS.escape(value)}"]`);
  return Array.from(found).find((element) => !element.closest(".message-body"));
}
