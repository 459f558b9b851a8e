/*
 * Ties each optional field of the short form to the setting that shows or hides it, one setting
 * for each place where the form appears. The selector is memoized by place, so callers with the
 * same context share one selector and get the same object back until the settings change.
 */
import { memoize, upperFirst } from "es-toolkit";
import { createSelector } from "reselect";
import type { PopupContext, PopupSetting } from "../../core/settings/SettingsRecord.ts";
import { getSettings } from "../../core/settings/selectors.ts";

/** The fields of the short form that the user can hide, in the order of their switches. */
export const CREATE_POPUP_FIELDS = [
  "attendees",
  "optionalAttendees",
  "resources",
  "notifications",
  "layerId",
  "availability",
  "visibility",
  "access",
] as const;

export type CreatePopupField = (typeof CREATE_POPUP_FIELDS)[number];

/**
 * The overload keeps the literal type, so the key built below is checked against the known
 * settings; upperFirst alone would return any string.
 */
function capitalize<Text extends string>(text: Text): Capitalize<Text>;
function capitalize(text: string): string {
  return upperFirst(text);
}

/**
 * For "layerId" the key ends in "_createPopupWithLayerId", after the context.
 */
export const getCreatePopupSettingKey = (
  context: PopupContext,
  field: CreatePopupField,
): PopupSetting => `${context}_createPopupWith${capitalize(field)}`;

/** Which of them the short form shows in this place. */
export const getCreatePopupFieldsVisibility = memoize((context: PopupContext) =>
  createSelector([getSettings], (settings) => {
    const isShown = (field: CreatePopupField) => settings[getCreatePopupSettingKey(context, field)];
    return {
      withAttendees: isShown("attendees"),
      withOptionalAttendees: isShown("optionalAttendees"),
      withResources: isShown("resources"),
      withNotifications: isShown("notifications"),
      withLayerId: isShown("layerId"),
      withAvailability: isShown("availability"),
      withVisibility: isShown("visibility"),
      withAccess: isShown("access"),
    };
  }),
);
