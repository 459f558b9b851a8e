/** "Smith &amp; Sons" as it is read. Nothing in the text becomes markup. */
export function resolveReferences(text: string): string {
  const template = document.createElement("template");
  template.innerHTML = text.replace(/</g, "&lt;");
  return template.content.textContent ?? "";
}
