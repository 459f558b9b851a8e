/** Tells when an element has another size. */
export function watchSize(element: Element | null, onChange: () => void): () => void {
  const observer = new ResizeObserver(onChange);
  if (element) {
    observer.observe(element);
  }
  return () => observer.disconnect();
}
