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

const leading = new WeakSet<Element>();
/** Whether the link bears the redirector's address now. */
export const isLeading = (link: Element) => leading.has(link);

/**
 * Shows its true address, and leads through a redirector. The address is changed on the element
 * itself: a new drawing would come after the browser has followed the old one.
 */
export function DescriptionLink({ url, sign, children }: DescriptionLinkProps) {
  const lead = ({ currentTarget }: SyntheticEvent<HTMLElement>) => {
    leading.add(currentTarget);
    currentTarget.setAttribute("href", getRedirectUrl(url, sign));
  };
  const restore = ({ currentTarget }: SyntheticEvent<HTMLElement>) => {
    leading.delete(currentTarget);
    currentTarget.setAttribute("href", url);
  };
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
