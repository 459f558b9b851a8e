import { action, actions, payload } from "../store/actions.ts";
import type { Contact } from "../suggest/Contact.ts";

export const loggingActions = {
  ...actions("Logging", {
    suggestReport: payload<{ inputValue: string; contact: Contact }>(),
  }),
  /** Named as the journal names the operation. */
  deleteEvent: action(
    "Logging/delete-event",
    /** Without an occurrence the whole series went. */
    payload<{ eventId: number; instanceStartTs?: number | null | undefined }>(),
  ),
};
