/** A web view asks the native application before it leaves its page: no link or form leads away. */
export function catchLinks(view: Window & typeof globalThis, open: (address: string) => void) {
  const addresses = { click: ["a, area", "href"], submit: ["form", "action"] } as const;
  for (const [type, [selector, attribute]] of Object.entries(addresses)) {
    view.addEventListener(type, (event) => {
      const { target, defaultPrevented } = event;
      const source = target instanceof view.Element ? target.closest<HTMLElement>(selector) : null;
      const address = source?.getAttribute(attribute);
      if (address && !address.startsWith("#") && !source?.isContentEditable && !defaultPrevented) {
        event.preventDefault();
        open(address);
      }
    });
  }
}
