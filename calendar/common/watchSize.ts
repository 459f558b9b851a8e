/** Tells when an element's size may have changed; where nothing can watch it, when the window's has. */
export function watchSize(element: Element | null, onChange: () => void): () => void {
  if (element && typeof ResizeObserver === "function") {
    const observer = new ResizeObserver(onChange);
    observer.observe(element);
    return () => observer.disconnect();
  }
  window.addEventListener("resize", onChange);
  return () => window.removeEventListener("resize", onChange);
}
