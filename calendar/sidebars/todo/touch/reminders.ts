import { sortBy } from "es-toolkit";
import { createSelector } from "reselect";
import { daysBetween, format, MINUTE, parse, toLocalText } from "../../../core/dates/dates.ts";
import { getZoneOffset } from "../../../core/dates/getZoneOffset.ts";
import type { ReminderRecord } from "../../../core/reminders/ReminderRecord.ts";
import type { RemindersState } from "../../../core/reminders/state.ts";
import { AppConfig } from "../../../core/runtime/appConfig.ts";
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

/**
 * Reminders ring by the clocks of their day, while the page reads all dates at the offset of the day
 * on which it was loaded.
 */
function getClockChange(time: number): number {
  const { timezoneId = "", serverTime = Date.now() } = AppConfig.date;
  const [then = 0, atLoad = 0] = [time, serverTime].map((each) => getZoneOffset(timezoneId, each));
  return (then - atLoad) * MINUTE;
}

/** What the clocks will show, as the page reads it. Text without an offset tells just that. */
export function getShownTime(reminderDate: ReminderRecord["reminderDate"]): number {
  const time = parse(reminderDate);
  const isMoment = /^\d+$|Z$|[+-]\d\d:?\d\d$/.test(String(reminderDate));
  return isMoment ? time - getClockChange(time) : time;
}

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

/** "2020-05-01T10:30:00+03:00", of a time as it is shown. */
export function toOffsetText(shown: number): string {
  const local = toLocalText(shown);
  const time = shown + getClockChange(shown);
  const offset = Math.round((Date.parse(`${local}Z`) - time) / MINUTE);
  const minutes = Math.abs(offset);
  const sign = offset < 0 ? "-" : "+";
  return `${local}${sign}${toTwoDigits(Math.floor(minutes / 60))}:${toTwoDigits(minutes % 60)}`;
}
