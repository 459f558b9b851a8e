/*
 * Keeps the server's status and the network flag in one slice. Each handler gives just the fields
 * it owns and the merge reducer lays them over the state, so a fresh status leaves `offline` alone
 * and a network change leaves the status alone.
 */
import { Environment } from "../runtime/environment.ts";
import { Session } from "../runtime/session.ts";
import type { ActionOf } from "../store/actions.ts";
import { createMergeReducer } from "../store/createReducer.ts";
import { appStatusActions } from "./actions.ts";
import type { AppStatusState } from "./state.ts";

export const appStatusReducer = createMergeReducer<
  AppStatusState,
  ActionOf<typeof appStatusActions>
>(
  {
    readOnly: false,
    notifications: [],
    // Elsewhere nothing is stored that could be shown without a network.
    offline: Environment.isStaticPageInMobileApp && Session.isOffline,
    resourceValidationConfig: {},
    corporateLayers: [],
    eventsToDisableAddButton: [],
    features: {},
  },
  {
    // An answer replaces all six fields: one without `features` sets them back to `{}` rather than
    // keeping the earlier ones. The defaults stand in for undefined, not for null.
    [appStatusActions.getStatusSuccess.type]: (
      _,
      {
        readOnly = false,
        notifications = [],
        resourceValidationConfig = {},
        corporateLayers = [],
        eventsToDisableAddButton = [],
        features = {},
      },
    ) => ({
      readOnly,
      notifications: notifications.map(({ uid }) => uid),
      resourceValidationConfig,
      corporateLayers,
      eventsToDisableAddButton,
      features,
    }),
    [appStatusActions.changeNetworkStatus.type]: (_, { offline }) => ({ offline }),
  },
);
