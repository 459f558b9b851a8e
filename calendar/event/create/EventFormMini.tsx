import type { PopupContext } from "../../core/settings/SettingsRecord.ts";

export interface EventFormMiniProps {
  formContext?: PopupContext;
  withAttendees?: boolean;
  withOptionalAttendees?: boolean;
  withResources?: boolean;
  withLayerId?: boolean;
  withNotifications?: boolean;
  withVisibility?: boolean;
  withAvailability?: boolean;
  withAccess?: boolean;
  withRecommendationWidget?: boolean;
  /** The dates stand beside the availability timeline. */
  datesFieldWithSpaceship?: boolean;
  footerClassName?: string;
}

/** The short form of a new event. */
export function EventFormMini(_: EventFormMiniProps) {
  return null;
}
