/*
 * Draws a plain anchor, the default link.
 */
import type { MouseEvent, ReactNode } from "react";

export interface LinkProps {
  href?: string | undefined;
  className?: string;
  onClick?(event: MouseEvent<HTMLAnchorElement>): void;
  children?: ReactNode;
}

export function Link({ href, ...rest }: LinkProps) {
  // An empty href would lead to the page itself, so the attribute is left out.
  return <a {...rest} href={href || undefined} />;
}
