/*
 * Draws an anchor to one day's view: the `href` serves the browser, while a plain click pushes the
 * same address to the app's history without loading the page.
 */
import type { MouseEvent, ReactNode } from "react";
import { appHistory } from "../../core/router/appHistory.ts";
import { getDayAddress } from "./dayAddress.ts";
import { useGridSettings } from "./gridSettings.ts";

interface DayLinkProps {
  date: number;
  className: string | undefined;
  title?: string | undefined;
  children: ReactNode;
}

/** Leads to the view of one day. */
export function DayLink({ date, className, title, children }: DayLinkProps) {
  const { baseUrl } = useGridSettings();
  const address = getDayAddress(baseUrl, date);
  const handleClick = (event: MouseEvent) => {
    // The cell under the link would create an event.
    event.stopPropagation();
    // With Ctrl, Meta or Shift held the browser treats the link its own way, such as in a new tab.
    if (!event.ctrlKey && !event.metaKey && !event.shiftKey) {
      event.preventDefault();
      appHistory.push(address);
    }
  };
  return (
    <a
      className={className}
      title={title}
      href={address.pathname + address.search}
      draggable={false}
      onClick={handleClick}
    >
      {children}
    </a>
  );
}
