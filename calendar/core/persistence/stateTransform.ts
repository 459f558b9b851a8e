import { EventRecord } from "../events/EventRecord.ts";
import { GridState } from "../grid/GridState.ts";
import { HolidayRecord } from "../holidays/HolidayRecord.ts";
import { LayerRecord } from "../layers/LayerRecord.ts";
import { OfficeRecord } from "../offices/OfficeRecord.ts";
import { ReminderRecord } from "../reminders/ReminderRecord.ts";
import { SettingsRecord } from "../settings/SettingsRecord.ts";
import { TimezoneRecord } from "../timezones/TimezoneRecord.ts";
import { createTransform } from "./createTransform.ts";

/** Stored records name their class by its place here. */
export const stateTransform = createTransform([
  EventRecord,
  GridState,
  HolidayRecord,
  LayerRecord,
  OfficeRecord,
  ReminderRecord,
  SettingsRecord,
  TimezoneRecord,
]);
