/*
 * Keeps a reminder as an immutable record, whose name is an empty text and whose other fields are
 * null until given.
 */
import { Record as ImmutableRecord } from "immutable";

export interface ReminderFields {
  id: number | string | null;
  name: string;
  reminderDate: number | string | null;
  clientId: string | null;
  channels: readonly string[] | null;
}

export class ReminderRecord extends ImmutableRecord<ReminderFields>({
  id: null,
  name: "",
  reminderDate: null,
  clientId: null,
  channels: null,
}) {}
