import { actions, none, payload } from "../store/actions.ts";

export const appActions = actions("App", {
  handleAppMount: none,
  registerBackButtonHandler: (handler: () => void, isLast = false) => ({ handler, isLast }),
  /** Without a handler the newest one goes. */
  unregisterBackButtonHandler: (handler?: () => void) => ({ handler }),
  offlineDataUpdate: none,
  /** Tells the server where to push, as the host says it. */
  createSubscription: payload<unknown>(),
});
