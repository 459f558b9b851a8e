export function isChild(possibleParent: Node, node: Node): boolean {
  for (let parent = node.parentElement; parent; parent = parent.parentElement) {
    if (parent === possibleParent) {
      return true;
    }
  }
  return false;
}

/** The root element of the markup, in a template, where nothing loads or runs. */
export function createElementFromHTML(html: string): Element | null {
  const template = document.createElement("template");
  template.innerHTML = html;
  return template.content.firstElementChild;
}

export function appendChildren(parent: Element, children: readonly (Node | string)[]): void {
  parent.append(...children);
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
  appendChildren(element, children);
  return element;
}
