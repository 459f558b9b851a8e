/*
 * Reads the settings slice and joins it with the device, the address and the status where the
 * setting alone doesn't decide. `getUserInfo` is memoized on the whole record, so it gives the
 * same object until some setting changes.
 */
import { createSelector } from "reselect";
import { matchPath } from "../router/matchPath.ts";
import { getPathname } from "../router/selectors.ts";
import { Environment } from "../runtime/environment.ts";
import { SCHEDULE_ROUTE } from "../schedule/actions.ts";
import { isSpaceshipForced } from "../status/selectors.ts";
import type { CalendarState } from "../store/state.ts";
import { VIEW_MODES } from "./SettingsRecord.ts";

/**
 * Asks for one slice, so that a page with a smaller store can use these selectors too.
 */
type State = Pick<CalendarState, "settings">;

export const getSettings = ({ settings }: State) => settings;
export const getTz = ({ settings }: State) => settings.tz;
export const getShowShortForm = ({ settings }: State) => settings.showShortForm;
/**
 * The user's own choice; `isSpaceshipOn` also counts the feature that forces it.
 */
export const getSpaceshipActivated = ({ settings }: State) => settings.isSpaceshipActivated;

/** The user, as other people's records tell of them. */
export const getUserInfo = createSelector(
  getSettings,
  ({ email, name, login, currentOfficeId, uid }) => ({
    email,
    name,
    login,
    officeId: currentOfficeId,
    uid,
  }),
);

/** Whether the event form shows the availability timeline. */
export const isSpaceshipOn = (state: Pick<CalendarState, "settings" | "appStatus">) =>
  isSpaceshipForced(state) || getSpaceshipActivated(state);

/**
 * On a touch device with `touchViewMode` SCHEDULE and `viewMode` GRID this is true.
 */
export const isScheduleViewMode = ({ settings }: State) =>
  (Environment.isTouch ? settings.touchViewMode : settings.viewMode) === VIEW_MODES.SCHEDULE;

/**
 * Goes by the address, whatever view mode is set.
 */
export const isScheduleRoute = (state: Pick<CalendarState, "router">) =>
  matchPath(getPathname(state), SCHEDULE_ROUTE) !== null;
