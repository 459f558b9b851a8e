/** Hears what goes on in the element without holding up its scrolling, until the returned function is called. */
export function listen<Name extends keyof HTMLElementEventMap>(
  element: HTMLElement | null,
  names: readonly Name[],
  listener: (event: HTMLElementEventMap[Name]) => void,
): () => void {
  for (const name of names) {
    element?.addEventListener(name, listener, { passive: true });
  }
  return () => {
    for (const name of names) {
      element?.removeEventListener(name, listener);
    }
  };
}
