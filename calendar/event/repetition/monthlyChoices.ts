import { add, getFields } from "../../core/dates/dates.ts";
import { WEEKDAYS } from "../../core/repetition/repetitionTypes.ts";

/** How an event can repeat every month: on its day, or on its weekday of its week. */
export function getMonthlyChoices(start: number) {
  const { day, weekday, month } = getFields(start);
  const week = Math.ceil(day / 7);
  const isInLastWeek = getFields(add(start, 1, "week")).month !== month;
  return {
    day,
    week,
    weekday: WEEKDAYS[weekday] ?? "sun",
    /** There is none in some months: the last one is meant. */
    isFifth: week > 4,
    /** Both the fourth and the last of its month: which one is meant is for the user to say. */
    mayBeLast: isInLastWeek && week === 4,
  };
}
