import { sortBy } from "es-toolkit";
import { createSelector } from "reselect";
import { daysBetween, format, MINUTE, parse, toLocalText } from "../../../core/dates/dates.ts";
import type { ReminderRecord } from "../../../core/reminders/ReminderRecord.ts";
import type { RemindersState } from "../../../core/reminders/state.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { isSameYear } from "../dueDate.ts";

/** Only the to-do page's store has them. */
interface State {
  reminders?: RemindersState;
}

const NO_REMINDERS: readonly ReminderRecord[] = [];

/** The next one first. */
export const getSortedReminders = createSelector([({ reminders }: State) => reminders], (all) =>
  all ? sortBy([...all.values()], [({ reminderDate }) => parse(reminderDate)]) : NO_REMINDERS,
);

/** "Tomorrow at 23:30", "Jun 16, 12:00", or a date in numbers for other years. */
export function formatReminderDate(date: number, today: number): string {
  const time = format(date, "HH:mm");
  switch (daysBetween(today, date)) {
    case 0:
      return Localizer.get("reminders", "dateToday", { time });
    case 1:
      return Localizer.get("reminders", "dateTomorrow", { time });
    default:
      return isSameYear(date, today)
        ? format(date, Localizer.get("dateFormats", "D_MMM_HH:mm"))
        : `${format(date, "L")}, ${time}`;
  }
}

const toTwoDigits = (value: number) => String(value).padStart(2, "0");

/** "2020-05-01T10:30:00+03:00" */
export function toOffsetText(date: number): string {
  const local = toLocalText(date);
  const offset = Math.round((Date.parse(`${local}Z`) - date) / MINUTE);
  const minutes = Math.abs(offset);
  const sign = offset < 0 ? "-" : "+";
  return `${local}${sign}${toTwoDigits(Math.floor(minutes / 60))}:${toTwoDigits(minutes % 60)}`;
}
