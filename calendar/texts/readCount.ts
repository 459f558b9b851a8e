import type { Value } from "./text.ts";

export type Count = Value;

/** What does not begin with a whole number counts as 0. */
export function readCount(count: Count): number {
  return /^\s*[+-]?\d/.test(String(count)) ? Number(count) : 0;
}
