import { put } from "redux-saga/effects";
import { reminderActions } from "../../core/reminders/actions.ts";
import type { ReminderFields } from "../../core/reminders/ReminderRecord.ts";
import type { ModelClient } from "../../server/models/ModelClient.ts";
import { every, sagaGroup } from "../../server/saga/sagaGroup.ts";
import { showFailure } from "../../server/saga/showFailure.ts";
import { Turns } from "../../server/saga/Turns.ts";
import { getChangeOptions } from "../../server/todo/getChangeOptions.ts";

class RemindersApi {
  private readonly change = getChangeOptions();

  constructor(private readonly api: ModelClient) {}

  update(reminder: ReminderFields) {
    return this.api.ask("do-update-reminder", reminder, this.change);
  }

  delete(id: number | string) {
    return this.api.ask("do-delete-reminder", { id }, this.change);
  }
}

export const remindersSaga = sagaGroup("reminders", (client) => {
  const api = new RemindersApi(client);
  const turns = new Turns();
  return {
    updateReminder: every(
      reminderActions.updateReminder,
      showFailure(function* ({ payload }) {
        yield put(reminderActions.updateReminderSuccess(payload));
        try {
          yield* turns.send(payload.newReminder.id ?? "", () => api.update(payload.newReminder));
        } catch (error) {
          yield put(reminderActions.updateReminderFailure(payload));
          throw error;
        }
      }),
    ),

    deleteReminder: every(
      reminderActions.deleteReminder,
      showFailure(function* ({ payload }) {
        yield* turns.send(payload.id ?? "", () => api.delete(payload.id ?? ""));
        yield put(reminderActions.deleteReminderSuccess(payload));
      }),
    ),
  };
});
