/** Stands in a body for a picture that only the native application can give. */
export const INLINE_IMAGE = "inline-image";

export function contentIdOf(placeholder: Element): string {
  return placeholder.textContent ?? "";
}

/** The placeholder's own attributes win over the address. */
export function replaceByImage(placeholder: Element, address: string): void {
  const image = placeholder.ownerDocument.createElement("img");
  image.setAttribute("src", address);
  for (const { name, value } of [...placeholder.attributes].reverse()) {
    image.setAttribute(name, value);
  }
  placeholder.replaceWith(image);
}
