/*
 * Runs changes of a loaded reminder through the reducer, then refuses the first of them and looks
 * at the name that is left.
 */
import { expect, it } from "vitest";
import { todoActions } from "../todo/actions.ts";
import { reminderActions } from "./actions.ts";
import { ReminderRecord } from "./ReminderRecord.ts";
import { remindersReducer } from "./reducer.ts";

const channels = ["sms"];
const named = (name: string) => new ReminderRecord({ id: 1, name, channels }).toObject();
const rename = (from: string, to: string) => ({ oldReminder: named(from), newReminder: named(to) });
const { updateReminderSuccess: show, updateReminderFailure: refuse } = reminderActions;

it.each([
  ["takes a refused change back", [show(rename("Tea", "Milk"))], "Tea"],
  [
    "but not what was changed since",
    [show(rename("Tea", "Milk")), show(rename("Milk", "Soup"))],
    "Soup",
  ],
])("%s", (_, changes, expected) => {
  const loaded = todoActions.loadSidebarTodosSuccess({ items: [], reminders: [named("Tea")] });
  // The refusal comes last. After Tea to Milk it finds Milk and restores Tea; after a further
  // change to Soup it leaves Soup.
  const state = [...changes, refuse(rename("Tea", "Milk"))].reduce(
    remindersReducer,
    remindersReducer(undefined, loaded),
  );
  // The state is keyed by text, though the id is a number.
  expect(state.get("1")?.name).toBe(expected);
});
