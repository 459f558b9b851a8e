import { DAY, format, startOf } from "../../../core/dates/dates.ts";
import { isWeekend } from "../layout/isWeekend.ts";

/** What a day cell says of its month, and of its year in January: only the first one shown. */
export function getMonthLabel(
  day: number,
  showWeekends: boolean,
): { year: string; month: string } | null {
  const isFirst = (unit: "month" | "year") => {
    const first = startOf(day, unit);
    return day === (showWeekends ? first : getWorkingDay(first));
  };
  return isFirst("month")
    ? { year: isFirst("year") ? format(day, "YYYY") : "", month: format(day, "MMMM") }
    : null;
}

function getWorkingDay(day: number): number {
  return isWeekend(day) ? getWorkingDay(day + DAY) : day;
}
