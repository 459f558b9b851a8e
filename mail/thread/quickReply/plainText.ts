/** The text of the markup without its line breaks. Nothing in the markup runs or loads. */
export function plainText(html: string): string {
  const template = document.createElement("template");
  template.innerHTML = html;
  return (template.content.textContent ?? "").replace(/[\r\n]/g, "");
}
