import { upperFirst } from "es-toolkit";
import { format, getFields } from "../core/dates/dates.ts";
import { Localizer } from "../core/texts/Localizer.ts";

/** "Mon, January 5", with the year unless it is this one. */
export function formatDay(day: number, today: number | null): string {
  const isThisYear = today !== null && getFields(day).year === getFields(today).year;
  const pattern = isThisYear ? "ddd_D_MMMM" : "ddd_D_MMMM_YYYY";
  return upperFirst(format(day, Localizer.get("dateFormats", pattern)));
}
