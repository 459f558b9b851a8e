import { type Count, readCount } from "../readCount.ts";

export function plural(count: Count, one: string, some: string, many: string): string {
  const number = readCount(count);
  const lastDigit = number % 10;
  const lastTwoDigits = number % 100;
  if (lastDigit === 1 && lastTwoDigits !== 11) {
    return one;
  }
  const isSome = lastDigit > 1 && lastDigit < 5 && (lastTwoDigits < 10 || lastTwoDigits > 20);
  return isSome ? some : many;
}
