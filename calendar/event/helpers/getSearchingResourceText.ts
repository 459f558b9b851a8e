/*
 * Builds one sentence from office names, with "and" before the last.
 */
import { Localizer } from "../../core/texts/Localizer.ts";

/** Says in which offices rooms are looked for. */
export function getSearchingResourceText(names: readonly string[]): string {
  const others = names.slice(0, -1);
  // An empty list leaves this undefined, which gives an empty text.
  const [last] = names.slice(-1);
  if (last === undefined) {
    return "";
  }
  // One name takes the singular text, more take the plural.
  return others.length === 0
    ? `${Localizer.get("event", "isSearchingResourceIn")} ${last}`
    : `${Localizer.get("event", "isSearchingResourcesIn")} ${others.join(", ")} ${Localizer.get("aside", "and")} ${last}`;
}
