import { createContext, useContext } from "react";
import type { OpenEventForm } from "../../event/prompts/useEventForm.ts";
import type { LayerInputs } from "./modalStack.ts";

/** What all fields of the event's page on a phone share. */
export interface TouchForm extends OpenEventForm {
  /** The event is being changed or made, not read. */
  isEditing: boolean;
  /** A desk is booked, not a room. */
  isReservableTables: boolean;
  /** For the inputs that stand in the page itself. */
  inputs: LayerInputs;
}

const TouchFormContext = createContext<TouchForm | null>(null);
export const TouchFormProvider = TouchFormContext.Provider;

export function useTouchForm(): TouchForm {
  const form = useContext(TouchFormContext);
  if (!form) {
    throw new Error("A field stands outside of the event's page");
  }
  return form;
}
