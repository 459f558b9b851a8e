import type { EventFormValueSelector } from "../../core/eventForm/selectors.ts";

/** What each field of the event's form gets. */
export interface FieldProps {
  /** The form's name in the store. */
  form: string;
  /** Reads one of the form's values: `selector(state, "name")`. */
  selector: EventFormValueSelector;
  readOnly?: boolean | undefined;
  /** Counts what the user did: a name, or a path of names. */
  sendMetric?: SendMetric | undefined;
}

export type SendMetric = (label: string | readonly string[]) => void;

/** The fields that are the user's own, beside other people's. */
export interface PersonalFieldProps extends FieldProps {
  canChangeOrganizer?: boolean | undefined;
}
