import type { SyntheticEvent } from "react";
import { openExternalLink } from "../core/bridge/messages.ts";
import { Environment } from "../core/runtime/environment.ts";

/** The mobile application's web view follows no links out of the calendar: the host does. */
export function leaveThroughHost(event: SyntheticEvent, url: string): void {
  if (Environment.isMobileApp) {
    event.preventDefault();
    openExternalLink(url);
  }
}
