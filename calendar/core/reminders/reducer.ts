import { Map as ImmutableMap } from "immutable";
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { todoActions } from "../todo/actions.ts";
import { reminderActions } from "./actions.ts";
import { type ReminderFields, ReminderRecord } from "./ReminderRecord.ts";
import type { RemindersState } from "./state.ts";

type Actions = ActionOf<typeof reminderActions> | ActionOf<typeof todoActions>;

/**
 * An id that is not held yet starts from a default record, so an update can also add a reminder.
 */
const merge = (state: RemindersState, reminder: ReminderFields) =>
  state.update(String(reminder.id), new ReminderRecord(), (held) => held.merge(reminder));

export const remindersReducer = createReducer<RemindersState, Actions>(ImmutableMap(), {
  // Reminders that the answer does not name stay; an answer without any changes nothing.
  [todoActions.loadSidebarTodosSuccess.type]: (state, { data: { reminders = [] } }) =>
    state.merge(reminders.map((reminder) => [String(reminder.id), new ReminderRecord(reminder)])),
  [reminderActions.updateReminderSuccess.type]: (state, { payload }) =>
    merge(state, payload.newReminder),
  // A reminder deleted in the meantime gives undefined here, so the failure does not bring it
  // back.
  [reminderActions.updateReminderFailure.type]: (state, { payload }) =>
    // Unless it was changed once more.
    state.get(String(payload.newReminder.id))?.equals(new ReminderRecord(payload.newReminder))
      ? merge(state, payload.oldReminder)
      : state,
  [reminderActions.deleteReminderSuccess.type]: (state, { payload }) =>
    state.delete(String(payload.id)),
});
