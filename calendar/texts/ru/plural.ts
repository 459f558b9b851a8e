/*
 * Reads the count as a number first, so text without a leading number counts as 0, then leaves the
 * choice to chooseOfThree.
 */
import { chooseOfThree } from "../../../mail/shared/plural.ts";
import { type Count, readCount } from "../readCount.ts";

export const plural = (count: Count, one: string, some: string, many: string): string =>
  chooseOfThree(readCount(count), one, some, many);
