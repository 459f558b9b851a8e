import { actions, payload } from "../store/actions.ts";
import type { ReminderFields } from "./ReminderRecord.ts";

/** Both whole: the new one goes to the server, the old one comes back when that fails. */
export interface ReminderEdit {
  oldReminder: ReminderFields;
  newReminder: ReminderFields;
}

export const reminderActions = actions("Reminders", {
  updateReminder: payload<ReminderEdit>(),
  updateReminderSuccess: payload<ReminderEdit>(),
  updateReminderFailure: payload<ReminderEdit>(),
  deleteReminder: payload<Pick<ReminderFields, "id">>(),
  deleteReminderSuccess: payload<Pick<ReminderFields, "id">>(),
});
