import type { HolidayFields } from "../../../calendar/core/holidays/HolidayRecord.ts";
import { DAY, startOfWeek, toDate } from "./time.ts";

const yearly: Record<string, string> = {
  "01-01": "New Year's Day",
  "05-01": "Labour Day",
  "10-03": "Unity Day",
  "12-25": "Christmas Day",
  "12-26": "Second Christmas Day",
};

/** Days that aren't what their weekday says, the last one counted in. */
export function getHolidays(from: number, to: number, now: number): HolidayFields[] {
  const monday = startOfWeek(now);
  /** Near ones that every week of work shows: people work on a Saturday and rest on a Monday. */
  const bridge: Record<string, HolidayFields> = {
    [toDate(monday + 12 * DAY)]: { type: "weekday", name: "Working Saturday", date: null },
    [toDate(monday + 14 * DAY)]: { type: "weekend", name: "Bridge day", date: null },
  };
  const found: HolidayFields[] = [];
  for (let day = from; day <= to; day += DAY) {
    const date = toDate(day);
    const name = yearly[date.slice(5)];
    const holiday = name ? { type: "holiday" as const, name } : bridge[date];
    if (holiday) {
      found.push({ ...holiday, date });
    }
  }
  return found;
}
