/** The three-dimensional form, the usual one, gives the element a compositing layer of its own. */
export const safeTranslate = (x = 0, xUnit = "px", y = 0, yUnit = "px", use2d = false): string =>
  use2d ? `translate(${x}${xUnit}, ${y}${yUnit})` : `translate3d(${x}${xUnit}, ${y}${yUnit},0)`;

/** Without parts the element loses its transform. */
export function setAllTransform(element: HTMLElement, parts: readonly string[] = []): void {
  const transform = parts.join(" ");
  element.style.setProperty("-webkit-transform", transform);
  element.style.transform = transform;
}
