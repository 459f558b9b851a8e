import type { Action, Middleware } from "redux";
import { PersistOptions } from "../persistence/PersistOptions.ts";
import { actions, emptyPayload } from "./actions.ts";
import type { CalendarState } from "./state.ts";

const { skip } = actions("Offline", { skip: emptyPayload });

/** What `offline` adds to an action. */
interface WithVariants extends Action<string> {
  meta?: { offline?: { network?: Action<string>; rollback?: Action<string> } };
}

/**
 * Lets an action be followed by its variant for the network or by the one without. Pages that keep
 * no data always go to the network: they have nothing to show in its place.
 */
export const offlineMiddleware =
  ({ useOnlyNetwork = false } = {}): Middleware<object, Pick<CalendarState, "appStatus">> =>
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    // First of all: reducers and sagas see the action before its variant, and may change the status.
    const result = next(action);
    const { meta }: WithVariants = Object(action);
    if (meta?.offline) {
      const { network, rollback } = meta.offline;
      const isKept = PersistOptions.allowPersistData && !useOnlyNetwork;
      const isAnswerable = !getState().appStatus.offline || (network && !isKept);
      const variant = isAnswerable ? network : (rollback ?? skip());
      if (variant) {
        dispatch(variant);
      }
    }
    return result;
  };
