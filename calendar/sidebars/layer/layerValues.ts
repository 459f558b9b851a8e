/*
 * Turns a calendar's record into the values of its form, and these back into what is sent to the
 * server. The values made on opening serve again as `initial`, against which later ones are
 * compared. The helpers tell whether reminders differ and whether two ids mean the same calendar.
 */
import isEqual from "react-fast-compare";
import type { EventNotification, LayerId } from "../../core/events/EventData.ts";
import type { LayerFormData } from "../../core/layers/actions.ts";
import type { LayerFields, LayerRecord } from "../../core/layers/LayerRecord.ts";
import { Environment } from "../../core/runtime/environment.ts";

/** The form's name, whichever calendar it shows. */
export const LAYER_FORM = "layer";

export interface LayerValues
  extends Pick<
    LayerFields,
    | "id"
    | "name"
    | "color"
    | "isEventsClosedByDefault"
    | "isDefault"
    | "affectAvailability"
    | "notifyAboutEventChanges"
    | "participants"
    | "notifications"
  > {
  /** A whole number, or nothing. */
  defaultEventsDurationMinutes: string;
  /** Where the events of a subscription come from. */
  url?: string;
}

/**
 * A duration of 0 or none becomes an empty field, 30 becomes "30". `url` is left out altogether
 * unless the calendar has a feed.
 */
export const toLayerValues = (layer: LayerRecord): LayerValues => ({
  id: layer.id,
  name: layer.name,
  color: layer.color,
  isEventsClosedByDefault: layer.isEventsClosedByDefault,
  isDefault: layer.isDefault,
  affectAvailability: layer.affectAvailability,
  notifyAboutEventChanges: layer.notifyAboutEventChanges,
  participants: layer.participants,
  notifications: layer.notifications,
  defaultEventsDurationMinutes: String(layer.defaultEventsDurationMinutes || ""),
  ...(layer.feedUrl && { url: layer.feedUrl }),
});

/** Whom the calendar is shared with is for its owner to say, and said only when it has changed. */
export function toLayerChanges(
  { url, participants, defaultEventsDurationMinutes: minutes, ...values }: LayerValues,
  initial: LayerValues,
  isOwner: boolean,
): LayerFormData {
  // Participants are taken out of `values` above, so they are sent only through the last
  // condition. The comparison is deep: an equal list in a new array is no change. In companies
  // "30" is sent as the number 30, elsewhere as text, and an empty duration stays empty in both.
  return {
    ...values,
    defaultEventsDurationMinutes:
      Environment.isCorp && minutes !== "" ? Number.parseInt(minutes, 10) : minutes,
    ...(url && { feedUrl: url }),
    ...(isOwner &&
      !isEqual(participants, initial.participants) && {
        participants,
        participantsCount: participants.length,
      }),
  };
}

/**
 * `map` makes a new array, so sorting leaves the form's own list as it was.
 */
const toComparable = (notifications: readonly EventNotification[]): string[] =>
  notifications.map(({ channel, offset }) => `${channel}_${offset}`).sort();

/** In whatever order they stand. */
export const haveSameNotifications = (one: LayerValues, other: LayerValues): boolean =>
  isEqual(toComparable(one.notifications), toComparable(other.notifications));

/**
 * Compared as text, so 7 and "7" are the same calendar, while null or undefined equals no numeric
 * id.
 */
export const isSameLayer = (one: LayerId | null | undefined, other: LayerId): boolean =>
  String(one) === String(other);
