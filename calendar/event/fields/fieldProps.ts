import type { EventFormValueSelector } from "../../core/eventForm/selectors.ts";
import type { EventId, EventMember } from "../../core/events/EventData.ts";
import type { EventRecordFields } from "../../core/events/EventRecord.ts";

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

type ReportedField = "name" | "start" | "end" | "isAllDay" | "type" | "layerId";

/**
 * Hears of a change before the field writes it into the form: the grid's picture of a new event
 * follows. The times are the server's, so an all-day event ends at the midnight after its last day.
 */
export type ReportChange = <Field extends ReportedField>(
  field: Field,
  value: EventRecordFields[Field],
) => void;

interface ReportingFieldProps extends FieldProps {
  onChange?: ReportChange | undefined;
}

/** The fields that are the user's own, beside other people's. */
export interface PersonalFieldProps extends FieldProps {
  canChangeOrganizer?: boolean | undefined;
}

export interface NameFieldProps extends ReportingFieldProps {
  /** Has the focus when it appears. */
  focused?: boolean | undefined;
}

export interface DescriptionFieldProps extends FieldProps {
  focused?: boolean | undefined;
}

export interface DatesFieldProps extends ReportingFieldProps {
  /** True unless given. */
  showAllDay?: boolean | undefined;
  showRepetition?: boolean | undefined;
  allDayDisabled?: boolean | undefined;
  repetitionDisabled?: boolean | undefined;
  endDateDisabled?: boolean | undefined;
  /** A desk is booked, not a room. */
  isReservableTables?: boolean | undefined;
  initialStart?: number | undefined;
  initialEnd?: number | undefined;
  /** The availability timeline is on. */
  withSpaceship?: boolean | undefined;
}

export interface OrganizerFieldProps extends FieldProps {
  shouldCheckAvailability?: boolean | undefined;
}

export interface MembersFieldProps extends FieldProps {
  /** Those who needn't come. */
  isOptionalMembers?: boolean | undefined;
  /** Those who can't be removed; null for nobody. */
  freezeInitial?: readonly EventMember[] | null | undefined;
  shouldCheckAvailability?: boolean | undefined;
  /** Shows the box that lets the search for a time look at rooms alone. */
  shouldShowIgnoreUsersEvents?: boolean | undefined;
}

export interface ResourcesFieldProps extends FieldProps {
  /** The whole series is edited. */
  applyToFuture?: boolean | undefined;
  canEdit?: boolean | undefined;
  shouldCheckAvailability?: boolean | undefined;
  /** No further room can be added. */
  disableAdd?: boolean | undefined;
  withSpaceship?: boolean | undefined;
  /** On the event's page, not in a popup. */
  isFullForm?: boolean | undefined;
}

export interface LayerFieldProps extends PersonalFieldProps {
  onChange?: ReportChange | undefined;
}

export interface AvailabilityFieldProps extends PersonalFieldProps {
  disabled?: boolean | undefined;
}

export interface EventPublishFieldProps extends FieldProps {
  recurrenceAsOccurrence?: boolean | undefined;
  /** The series' id, for an occurrence that was opened as one. */
  masterId?: EventId | null | undefined;
}
