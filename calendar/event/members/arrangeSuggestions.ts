import { partition } from "es-toolkit";
import { containsEmail } from "../helpers/containsEmail.ts";

const MOST_NEW = 5;
const MOST_INCLUDED = 2;

/** People to be offered; those who take part already come first, or not at all. */
export function arrangeSuggestions<Person extends { email: string }>(
  people: readonly Person[],
  everybody: readonly { email: string }[],
  keepsIncluded: boolean,
): Person[] {
  const [included, others] = partition(people, ({ email }) => containsEmail(email, everybody));
  return [...(keepsIncluded ? included.slice(0, MOST_INCLUDED) : []), ...others.slice(0, MOST_NEW)];
}
