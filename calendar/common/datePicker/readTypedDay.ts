import { minBy } from "es-toolkit";

/**
 * The day that is meant by a text without a whole year, such as "15.06" or "15.06.26", or with day and
 * month in the order of another country. Without a year it is the one next to the date before.
 */
export function readTypedDay(text: string, isDayFirst: boolean, before: Date): Date | undefined {
  const [first = 0, second = 0, year] = (text.match(/\d+/g) ?? []).map(Number);
  const isInOrder = (isDayFirst ? second : first) <= 12;
  const [day, month] = isDayFirst === isInOrder ? [first, second] : [second, first];
  const thisYear = before.getFullYear();
  const years =
    year === undefined ? [thisYear - 1, thisYear, thisYear + 1] : [year < 100 ? 2000 + year : year];
  const days = years
    .map((each) => new Date(each, month - 1, day))
    // There is no June 31, and nobody means the year 202.
    .filter(
      (date) =>
        date.getMonth() === month - 1 && date.getDate() === day && date.getFullYear() > 1000,
    );
  return minBy(days, (date) => Math.abs(date.getTime() - before.getTime()));
}
