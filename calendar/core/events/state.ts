import type { Map as ImmutableMap } from "immutable";
import type { TimeIndex } from "../time/TimeIndex.ts";
import type { EventRecord } from "./EventRecord.ts";

/** The slice `events`: every event that the page has loaded, under three indexes. */
export interface EventsState {
  readonly byUuid: ImmutableMap<string, EventRecord>;
  /** All occurrences and copies of an event. */
  readonly byExternalId: ImmutableMap<string, ImmutableMap<string, EventRecord>>;
  /** By owner, then by type. */
  readonly byTime: ImmutableMap<string, ImmutableMap<string, TimeIndex<EventRecord>>>;
  /** The server's clock at the last load. */
  readonly lastUpdateTs: number;
}

/** The slice `event`: what goes on with single events. */
export interface EventPageState {
  /** The event page waits for its event. */
  readonly request: boolean;
  readonly error: unknown;
  readonly isLoadingAttendees: boolean;
  readonly isLoadingOptionalAttendees: boolean;
  /** The uuid of the event whose preview is open. */
  readonly active: string | null;
  /** Uuids of the events whose answer is on its way. */
  readonly isUpdatingDecision: Readonly<Record<string, true>>;
}

/** The slices `eventDraft` and `eventDnDPreview`. */
export type SingleEventState = EventRecord | null;
