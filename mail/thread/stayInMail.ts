const NOWHERE = "nowhere";
const ANCHOR = /^\s*#(.*?)\s*$/;

/** A form that names no page would load this one anew, and whatever was typed would be gone. */
export function stopNamelessForm(event: Event): void {
  const form = event.target;
  if (form instanceof Element && !namesPage(form.getAttribute("action") ?? "")) {
    event.preventDefault();
  }
}

/** The same for links. Those to an anchor look for it in their own mail: others may have one, too. */
export function stayInMail(event: Event): void {
  const link = event.target instanceof Element ? event.target.closest("a, area") : null;
  const mail = link?.closest(".message-body");
  const address = link?.getAttribute("href") ?? link?.getAttribute("xlink:href");
  if (!link || !mail || typeof address !== "string" || namesPage(address)) {
    return;
  }
  // The page's own buttons may lie in a link that the sender forgot to end.
  if (event.defaultPrevented) {
    return;
  }
  const anchor = ANCHOR.exec(address)?.[1];
  const place = anchor === undefined ? undefined : findPlace(mail, anchor);
  // The browser also opens what is folded around the place, if it finds the same one.
  if (!place || place !== findPlace(document.body, anchor) || link.hasAttribute("target")) {
    event.preventDefault();
    place?.scrollIntoView();
  }
}

/** Others would be completed by the address of this page, or open an empty one, as "http://" does. */
function namesPage(address: string): boolean {
  try {
    return new URL(address, `${location.protocol}//${NOWHERE}/`).host !== NOWHERE;
  } catch {
    return false;
  }
}

/** Without a name, or by that of the top, it is the beginning. */
function findPlace(root: Element, anchor = ""): Element | null {
  const name = CSS.escape(decode(anchor));
  return /^(top)?$/i.test(name) ? root : root.querySelector(`[id="${name}"], a[name="${name}"]`);
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
