import type { CalendarState } from "../store/state.ts";

/** The start of today. */
export const getCurrentDate = ({ datetime }: Pick<CalendarState, "datetime">) => datetime.date;
