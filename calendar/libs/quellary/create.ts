/** Texts become text, never markup. */
export function create<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  className: string,
  ...content: (Node | string)[]
): HTMLElementTagNameMap[Tag] {
  const element = document.createElement(tag);
  element.className = className;
  // Nodes and strings keep the order of the arguments; without content the element stays empty.
  element.append(...content);
  return element;
}
