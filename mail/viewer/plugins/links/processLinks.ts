import { pluginSettings } from "../../../../settings.ts";
import { nextNumber } from "../../nextNumber.ts";
import { decodeBase64Url } from "./decodeBase64Url.ts";
import type { Storage } from "./Storage.ts";

export const linkNodeAttributeName = "data-link-id";

const REDIRECT = "/re.jsx?";
/** Whatever else a redirect may hide, such as a script, is no target for a link. */
const TARGETS = new Set(["http:", "https:", "mailto:", "tel:", "ftp:"]);

/** Shows the real targets of links whose clicks are counted, and keeps the pages apart. */
export function processLinks(items: Iterable<Element>, storage: Storage): void {
  for (const link of items) {
    // A sender's own would lead this link's clicks to where another one goes.
    link.removeAttribute(linkNodeAttributeName);
    const href = link.getAttribute("href");
    if (!href) {
      continue;
    }
    if (isRedirect(href)) {
      const target = decodeBase64Url(/[?&]l=([^&$]*)/.exec(href)?.[1] ?? "");
      if (TARGETS.has(parse(target)?.protocol ?? "")) {
        link.setAttribute("href", target);
      }
      const id = String(nextNumber());
      link.setAttribute(linkNodeAttributeName, id);
      storage.saveHref(
        id,
        href.replace(REDIRECT, () => storage.redirectUrlReplace),
      );
    }
    link.setAttribute("target", "_blank");
    link.setAttribute("rel", "noopener noreferrer");
  }
}

/** Only the mail service itself may learn who clicks. */
function isRedirect(href: string): boolean {
  const url = href.includes(REDIRECT) ? parse(href, location.href) : undefined;
  return (
    url !== undefined && (url.origin === location.origin || url.host === pluginSettings.mailHost)
  );
}

function parse(address: string, base?: string): URL | undefined {
  try {
    return new URL(address, base);
  } catch {
    return undefined;
  }
}
