import { getWeekday } from "../../../core/dates/dates.ts";

/** Saturday or Sunday, whatever day the week starts on. */
export const isWeekend = (time: number) => getWeekday(time) % 6 === 0;
