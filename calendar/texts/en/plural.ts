/*
 * Chooses between two English forms: exactly 1 takes the singular, while 0, negatives and text
 * without a leading number take the other.
 */
import { type Count, readCount } from "../readCount.ts";

export function plural(count: Count, one: string, some: string): string {
  return readCount(count) === 1 ? one : some;
}
