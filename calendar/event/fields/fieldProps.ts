import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import type { CalendarState } from "../../core/store/state.ts";

/** What each field of the event's form gets. */
export interface FieldProps {
  /** The form's name in the store. */
  form: string;
  /** Reads the form's values. */
  selector(state: CalendarState): EventFormValues;
  readOnly?: boolean | undefined;
  /** Counts what the user did: a name, or a path of names. */
  sendMetric?(label: string | readonly string[]): void;
}
