import type { RepetitionRule } from "../repetition/convertRepetition.ts";
import type { Availability } from "./Availability.ts";
import type { EventId } from "./EventData.ts";

/** Milliseconds, or local text. */
type Moment = number | string;

/** The time for which people or rooms are wanted. */
export interface WantedTime {
  start: Moment;
  end: Moment;
  repetition?: RepetitionRule | undefined;
  /** The event that is being edited: it takes nobody's time. */
  exceptEventId?: EventId | null | undefined;
  instanceStartTs?: Moment | null | undefined;
}

export interface AvailabilityRequest extends WantedTime {
  emails: readonly string[];
  isAllDay?: boolean | undefined;
}

/** The last two are those of a room for a repeating event. */
export interface AvailabilityEntry {
  email: string;
  availability: Availability;
  availableRepetitions?: number;
  dueDate?: string;
}
