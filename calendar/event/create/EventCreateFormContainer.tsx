import type { ReactNode } from "react";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";

export interface EventCreateFormContainerProps {
  /** The name of an event form, as `EventFormId` writes it. */
  form: string;
  /** The page shows the availability timeline, too. */
  withSpaceship?: boolean;
  /** Where saving and closing lead. */
  retpath?: string;
  /** Gets the address of the full form. */
  onMoreParamsClick?: (address: string) => void;
  formInitialValues?: EventFormValues;
  /** The form itself. */
  children: ReactNode;
}

/** Begins a new event: from the settings, the address, and what the last form has carried over. */
export function EventCreateFormContainer(_: EventCreateFormContainerProps) {
  return null;
}
