import { minBy } from "es-toolkit";

const TYPED = /^\s*(\d\d?)[./\s-]+(\d\d?)(?:[./\s-]+(\d\d)?(\d\d))?[./\s-]*$/;

/**
 * The day that is meant by a text without a whole year, such as "15.06" or "15.06.26", or with day and
 * month in the order of another country. Without a year it is the one next to the date before.
 */
export function readTypedDay(text: string, isDayFirst: boolean, before: Date): Date | undefined {
  const [, first = "", second = "", century = "20", year] = TYPED.exec(text) ?? [];
  const isInOrder = Number(isDayFirst ? second : first) <= 12;
  const [day, month] = (isDayFirst === isInOrder ? [first, second] : [second, first]).map(Number);
  const thisYear = before.getFullYear();
  const years = year ? [Number(century + year)] : [thisYear - 1, thisYear, thisYear + 1];
  const days = years
    .map((each) => new Date(each, Number(month) - 1, day))
    // There is no June 31.
    .filter((date) => date.getMonth() === Number(month) - 1 && date.getDate() === day);
  return minBy(days, (date) => Math.abs(date.getTime() - before.getTime()));
}
