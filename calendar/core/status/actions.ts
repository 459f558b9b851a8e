/*
 * Makes the actions for the server's status and for the state of the network; their fields lie on
 * the action itself, not under `payload`.
 */
import type { StatusConfig } from "../runtime/AppConfigValues.ts";
import { actions, none } from "../store/actions.ts";

export const appStatusActions = actions("AppStatus", {
  startGettingStatus: none,
  /** A status that is known already needs no request. */
  getStatus: (status?: StatusConfig) => (status ? { status } : {}),
  // Picks six fields, so anything else in the answer stays out of the action.
  getStatusSuccess: ({
    readOnly,
    notifications,
    resourceValidationConfig,
    features,
    corporateLayers,
    eventsToDisableAddButton,
  }: StatusConfig) => ({
    readOnly,
    notifications,
    resourceValidationConfig,
    features,
    corporateLayers,
    eventsToDisableAddButton,
  }),
  changeNetworkStatus: ({ offline }: { offline: boolean }) => ({ offline }),
});
