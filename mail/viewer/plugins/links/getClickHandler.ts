import { linkNodeAttributeName } from "./processLinks.ts";
import type { Storage } from "./Storage.ts";

const MAILTO = "mailto:";
const MIDDLE_BUTTON = 1;

/** For the body element: lets the host deal with clicks on links, and has the others counted. */
export function getClickHandler(storage: Storage): (event: Event) => void {
  const { onMailToClick, onHashClick } = storage.params;

  return (event) => {
    const { currentTarget: body } = event;
    if (!(event instanceof MouseEvent) || !(body instanceof Element)) {
      return;
    }
    const link = findLink(event);
    const href = link?.getAttribute("href");
    if (!link || !href) {
      return;
    }
    if (href.startsWith(MAILTO) && onMailToClick) {
      onMailToClick(href.slice(MAILTO.length), link, event);
      return;
    }
    const hash = decodeHash(href);
    if (hash === undefined) {
      return;
    }
    if (hash && link.host === location.host && onHashClick?.(hash, body, event)) {
      return;
    }
    const redirect = storage.getHref(link.getAttribute(linkNodeAttributeName) ?? "");
    // A quick second click finds the redirect still in place.
    if (redirect && redirect !== href) {
      link.setAttribute("href", redirect);
      // By then the browser has followed the link.
      setTimeout(() => link.setAttribute("href", href));
    }
  };
}

function findLink({ type, button, target }: MouseEvent): HTMLAnchorElement | null {
  const isOtherButton = type === "auxclick" && button !== MIDDLE_BUTTON;
  return target instanceof HTMLElement && !isOtherButton ? target.closest("a") : null;
}

function decodeHash(href: string): string | undefined {
  const start = href.indexOf("#");
  try {
    return start < 0 ? "" : decodeURIComponent(href.slice(start));
  } catch {
    return undefined;
  }
}
