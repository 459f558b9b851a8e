import type { MouseEvent, ReactNode } from "react";
import { appHistory } from "../core/router/appHistory.ts";

interface InnerLinkProps {
  /** A path, with its query if it has one. */
  to: string;
  className?: string | undefined;
  title?: string | undefined;
  onClick?: () => void;
  onMouseEnter?: () => void;
  children: ReactNode;
}

/** Leads to another address of the calendar without a new load of the page. */
export function InnerLink({ to, onClick, children, ...attributes }: InnerLinkProps) {
  const follow = (event: MouseEvent) => {
    onClick?.();
    // Into another tab or window the browser leads by itself.
    if (!event.ctrlKey && !event.metaKey && !event.shiftKey) {
      event.preventDefault();
      appHistory.push(to);
    }
  };
  return (
    <a {...attributes} href={to} onClick={follow}>
      {children}
    </a>
  );
}
