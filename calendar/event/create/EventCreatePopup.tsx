import type { PopupContext } from "../../core/settings/SettingsRecord.ts";

export interface EventCreatePopupProps {
  /** Over the grids, or over the rooms: the fields differ. */
  formContext: PopupContext;
  /** Where closing leads. */
  retpath?: string;
  withRecommendationWidget?: boolean;
}

/** The short form of a new event, which can be moved about. */
export function EventCreatePopup(_: EventCreatePopupProps) {
  return null;
}

export default EventCreatePopup;
