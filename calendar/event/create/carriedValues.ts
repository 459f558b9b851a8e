import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";

/** What the short form hands over to the full one. */
export interface CarriedValues {
  initial: EventFormValues;
  values: EventFormValues;
}

let carried: CarriedValues | undefined;

export function carryValues(values: CarriedValues): void {
  carried = values;
}

export const areValuesCarried = () => carried !== undefined;

/** The next form gets nothing. */
export function takeCarriedValues(): CarriedValues | undefined {
  const taken = carried;
  carried = undefined;
  return taken;
}
