import type { SyntheticEvent } from "react";
import { openExternalLink } from "../../core/bridge/messages.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Link } from "../../kit/wrappers/index.ts";
import { getRedirectUrl } from "./getRedirectUrl.ts";

export interface DescriptionLinkProps {
  url: string;
  /** The server's, for the redirector. */
  sign?: string | undefined;
  children: string;
}

const redirects = new WeakMap<Element, string>();
/** Whether the address is the one that a press has put on the link. */
export const isRedirect = (link: Element, url: string) => redirects.get(link) === url;

/** Whoever watches the link takes even the same address for a new one. */
function setAddress(link: Element, address: string): void {
  if (link.getAttribute("href") !== address) {
    link.setAttribute("href", address);
  }
}

/**
 * Shows its true address, and leads through a redirector. The address is changed on the element
 * itself: a new drawing would come after the browser has followed the old one.
 */
export function DescriptionLink({ url, sign, children }: DescriptionLinkProps) {
  const lead = ({ currentTarget }: SyntheticEvent<HTMLElement>) => {
    const address = getRedirectUrl(url, sign);
    if (address !== url) {
      redirects.set(currentTarget, address);
      setAddress(currentTarget, address);
    }
  };
  const restore = ({ currentTarget }: SyntheticEvent<HTMLElement>) =>
    setAddress(currentTarget, url);
  return (
    <Link
      url={url}
      target="_blank"
      rel="noopener noreferrer"
      onMouseDown={lead}
      onMouseLeave={restore}
      onBlur={restore}
      onClick={(event) => {
        if (Environment.isMobileApp) {
          event.preventDefault();
          openExternalLink(url);
        } else {
          lead(event);
        }
      }}
    >
      {children}
    </Link>
  );
}
