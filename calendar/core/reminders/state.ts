import type { Map as ImmutableMap } from "immutable";
import type { ReminderRecord } from "./ReminderRecord.ts";

/** By the text of the id; in the to-do page's store only. */
export type RemindersState = ImmutableMap<string, ReminderRecord>;
