import { createContext } from "react";
import type { MobileApiClient } from "./createMobileApiClient.ts";
import type { GetText } from "./getI18n.ts";

/** What the sidebar offers to its widgets. */
export interface SidebarServices {
  api?: MobileApiClient;
  uid?: string;
  getText: GetText;
  sendMetric(metric: object): void;
  /** The sidebar counts as loaded only after this. */
  waitFor(loading: Promise<unknown>): void;
}

export const SidebarContext = createContext<SidebarServices>({
  getText: (key) => key,
  sendMetric() {},
  waitFor() {},
});
