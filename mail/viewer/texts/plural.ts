import { chooseOfThree } from "../../shared/plural.ts";
import type { Count, PluralForms, TextFunctions } from "./keys.ts";

/** A count that does not begin with a whole number counts as 0; any other stays as it came. */
function readCount(count: Count): number | string {
  return count === undefined || Number.isNaN(Number.parseInt(String(count), 10)) ? 0 : count;
}

export const threeFormPlural = ({ count, one, some, many }: PluralForms): string | undefined =>
  chooseOfThree(Number(readCount(count)), one, some, many);

export function twoFormPlural({ count, one, some }: PluralForms): string | undefined {
  return Number(readCount(count)) === 1 ? one : some;
}

type PluralWithNone = TextFunctions["plural_adv"];

/** The number 0 has a form of its own; the text "0" does not. */
export function withNone(plural: TextFunctions["plural"]): PluralWithNone {
  return ({ none, ...forms }) => (readCount(forms.count) === 0 ? none : plural(forms));
}

export const tatarPluralWithNone: PluralWithNone = ({ count, one, some, none }) => {
  const read = readCount(count);
  if (read === 0) {
    return none;
  }
  return read === 1 ? one : some;
};
