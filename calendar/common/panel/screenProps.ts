import type { Location } from "../../core/router/appHistory.ts";

/** What every panel beside the calendar gets. */
export interface SidebarScreenProps {
  close(): void;
  location: Location;
  /** The tab that the address names; each panel knows its own. */
  initialTab?: string | undefined;
}

/** What every dialog that the address opens gets. */
export interface ModalScreenProps {
  close(): void;
}
