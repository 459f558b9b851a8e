export function isChild(possibleParent: Node, node: Node): boolean {
  return possibleParent !== node && possibleParent.contains(node);
}

/** The root element of the markup, in a template, where nothing loads or runs. */
export function createElementFromHTML(html: string): Element | null {
  const template = document.createElement("template");
  template.innerHTML = html;
  return template.content.firstElementChild;
}

export function createElement(
  tagName: string,
  attributes: Record<string, string>,
  children: readonly (Node | string)[] = [],
): Element {
  const element = document.createElement(tagName);
  for (const [name, value] of Object.entries(attributes)) {
    element.setAttribute(name, value);
  }
  element.append(...children);
  return element;
}
