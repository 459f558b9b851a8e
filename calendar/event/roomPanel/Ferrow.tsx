import type { EventFormValueSelector } from "../../core/eventForm/selectors.ts";

export interface FerrowProps {
  form: string;
  selector: EventFormValueSelector;
  canEdit: boolean;
}

/** The timeline of people and rooms beside the event's form. */
export function Ferrow(_: FerrowProps) {
  return null;
}
