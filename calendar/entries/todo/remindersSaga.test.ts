import { expect, it, vi } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { reminderActions } from "../../core/reminders/actions.ts";
import { ReminderRecord } from "../../core/reminders/ReminderRecord.ts";
import { remindersSaga } from "./remindersSaga.ts";

it("sends the changes of a reminder one after the other, and its end last", async () => {
  const { dispatch, server } = await openStore("/todo", [remindersSaga]);
  const answer = server.hold("do-update-reminder");
  const named = (name: string) => new ReminderRecord({ id: 1, name }).toObject();
  const rename = (from: string, to: string) =>
    dispatch(reminderActions.updateReminder({ oldReminder: named(from), newReminder: named(to) }));
  rename("Tea", "Milk");
  rename("Milk", "Soup");
  dispatch(reminderActions.deleteReminder({ id: 1 }));
  await vi.waitFor(() => expect(server.log).toHaveLength(1));
  answer();
  await vi.waitFor(() =>
    expect(server.log).toEqual([
      { name: "do-update-reminder", params: named("Milk") },
      { name: "do-update-reminder", params: named("Soup") },
      { name: "do-delete-reminder", params: { id: 1 } },
    ]),
  );
});
