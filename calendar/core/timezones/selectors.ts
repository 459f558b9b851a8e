/*
 * Finds the zone of the settings, or lists all by falling offset, since offsets are positive in
 * the west.
 */
import { createSelector } from "reselect";
import type { CalendarState } from "../store/state.ts";

type State = Pick<CalendarState, "timezones">;

/**
 * Gives the map itself, so sorting is repeated only when the map changes.
 */
const getTimezones = ({ timezones }: State) => timezones;

/** The zone of the user's settings. */
export const getUserTimezone = ({ timezones, settings }: State & Pick<CalendarState, "settings">) =>
  timezones.get(settings.tz ?? "");

/** From west to east. */
export const getTimezonesSortedByOffset = createSelector([getTimezones], (timezones) =>
  [...timezones.values()].sort((a, b) => Number(b.offset) - Number(a.offset)),
);
