import { getDefaultNotification } from "../../core/eventForm/notificationOffset.ts";
import type { LayerFormData } from "../../core/layers/actions.ts";
import { LAYER_COLORS } from "../../core/runtime/constants.ts";
import { Localizer } from "../../core/texts/Localizer.ts";

/** What every new calendar begins with. */
export const getLookValues = () => ({
  name: "",
  color: LAYER_COLORS[0] as string,
  notifications: [getDefaultNotification()],
});

/** The first calendar becomes the default one. */
export const getNewLayerValues = (hasDefaultLayer: boolean) => ({
  ...getLookValues(),
  type: "user" as const,
  notifyAboutEventChanges: true,
  isEventsClosedByDefault: true,
  affectAvailability: true,
  isDefault: !hasDefaultLayer,
  defaultEventsDurationMinutes: "30",
});

export type NewLayerValues = ReturnType<typeof getNewLayerValues>;

/** Calendars without a name could not be told apart. */
export const nameOrUntitled = (name: string): string =>
  name.trim() === "" ? Localizer.get("layer", "withoutName") : name;

export const toNewLayer = (values: NewLayerValues): LayerFormData => ({
  ...values,
  name: nameOrUntitled(values.name),
});
