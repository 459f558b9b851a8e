import { omit, uniq, xor } from "es-toolkit";
import type { EventFormValues } from "../../../core/eventForm/EventFormValues.ts";
import type { ResourceSlot } from "../../../core/events/EventData.ts";

type Filters = EventFormValues["resourcesFilter"];

export const getOfficeIds = (slots: readonly ResourceSlot[]): number[] =>
  uniq(slots.flatMap(({ officeId }) => officeId ?? []));

/** An office that gets its first row has no filter yet; with its last row its filter goes. */
export function updateFilters(
  previous: readonly ResourceSlot[],
  next: readonly ResourceSlot[],
  filters: Filters,
): Filters {
  const changed = xor(getOfficeIds(previous), getOfficeIds(next)).map(String);
  if (changed.length === 0) {
    return filters;
  }
  return next.length > previous.length
    ? { ...filters, ...Object.fromEntries(changed.map((id) => [id, ""])) }
    : omit(filters, changed);
}

/** Options are joined by commas. */
export const readOptions = (filter = ""): string[] => filter.split(",").filter(Boolean);

export const toggleOption = (filter: string | undefined, option: string): string =>
  xor(readOptions(filter), [option]).join(",");
