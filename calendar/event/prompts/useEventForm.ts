import { createContext, useContext } from "react";
import type { EventFormValueSelector } from "../../core/eventForm/selectors.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import type { DecisionChange } from "../answers/EventDecision.tsx";
import type { ReportChange, SendMetric } from "../fields/fieldProps.ts";
import type { EventFormRights } from "./eventFormRights.ts";

/** Of a new event. */
export interface Creation {
  /** Lets the grid's picture of the event follow. */
  onFieldChange: ReportChange;
  /** Goes on with the full form. */
  onMoreParamsClick: () => void;
}

/** Of an event that there is already. */
export interface Editing {
  event: EventRecord;
  /** The whole series is edited. */
  applyToFuture: boolean;
  /** A changed occurrence is shown as any other one. */
  recurrenceAsOccurrence: boolean;
  /** A refusal may be for this occurrence only. */
  canRefuseOne: boolean;
  /** There is something to save. */
  isChanged: boolean;
  /** It is being deleted, or taken out of the calendar. */
  deleting: boolean;
  /** Given true for the whole series. */
  onDelete: (applyToFuture?: boolean) => void;
  onDetach: () => void;
  onDecisionChange: (change: DecisionChange) => void;
  onEditSeriesClick: () => void;
  onEditOneEventOfSeriesClick: () => void;
  onRepetitionConfirmationDeleteSuccess: () => void;
}

/** What an event's form gets from the container around it. */
export interface OpenEventForm {
  form: string;
  /** Reads one of the form's values as it is saved. */
  selector: EventFormValueSelector;
  rights: EventFormRights;
  /** The availability timeline stands beside the form. */
  withSpaceship: boolean;
  sendMetric: SendMetric;
  /** Drops the form without a question. */
  onCancel: () => void;
  /** Leaves at once when nothing typed would be lost, else after a yes. */
  askToLeave: (leave: () => void) => void;
  /** One of the two is there. */
  creation?: Creation | undefined;
  editing?: Editing | undefined;
}

export const EventFormContext = createContext<OpenEventForm | null>(null);

export function useEventForm(): OpenEventForm {
  const open = useContext(EventFormContext);
  if (!open) {
    throw new Error("The form of an event stands outside of its container");
  }
  return open;
}
