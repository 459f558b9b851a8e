/*
 * Reads the status slice and decides whether a feature is on for somebody. The feature selectors
 * go through `isFeatureOn`, two of them with the login from the page's configuration, not from the
 * store.
 */
import { AppConfig } from "../runtime/appConfig.ts";
import type { CalendarState } from "../store/state.ts";

type State = Pick<CalendarState, "appStatus">;

export const getNotifications = ({ appStatus }: State) => appStatus.notifications;
/**
 * The network alone; a server that is read-only doesn't count here.
 */
export const isOffline = ({ appStatus }: State) => appStatus.offline;
/** Nothing can be changed now. */
export const isReadOnly = ({ appStatus }: State) => appStatus.readOnly || appStatus.offline;
export const getResourceValidationConfig = ({ appStatus }: State) =>
  appStatus.resourceValidationConfig;
export const getCorporateLayers = ({ appStatus }: State) => appStatus.corporateLayers;
export const getEventsToDisableAddButton = ({ appStatus }: State) =>
  appStatus.eventsToDisableAddButton;
export const getFeatures = ({ appStatus }: State) => appStatus.features;

/** A list names those for whom the feature is on; any other value turns it on for all. */
function isFeatureOn(state: State, name: string, key = ""): boolean {
  // A feature the server didn't name is undefined here, and so off.
  const feature = getFeatures(state)[name];
  // The list must be told apart first: an empty one is truthy, yet turns the feature on for
  // nobody. With `["a", "b"]` the key "b" gives true and "c" false.
  return Array.isArray(feature) ? feature.includes(key) : Boolean(feature);
}

export const isVideoControlEnabled = (state: State, key: string | undefined) =>
  isFeatureOn(state, "enableVideoControl", key);
export const isSpaceshipForced = (state: State) =>
  isFeatureOn(state, "forceSpaceship", AppConfig.user.login);
export const isAutofitEnabled = (state: State) =>
  isFeatureOn(state, "autofit", AppConfig.user.login);
