import { Record as ImmutableRecord } from "immutable";
import { DAY, parse } from "../dates/dates.ts";
import { EMPTY_TIME_STAMPS, makeTimeStamps, type TimeStamps } from "../time/timePath.ts";
import { Decision } from "./Decision.ts";
import type { EventData, EventFields, EventType } from "./EventData.ts";
import { EventUUID } from "./EventUUID.ts";

export interface EventRecordFields extends EventFields, TimeStamps {
  /** The start of this occurrence. */
  instanceStartTs: number;
  type: EventType;
  start: number;
  end: number;
  /** The end as people read it: on the last day, not at the midnight after it. */
  presentationEnd: number;
}

function derive(data: EventData): Partial<EventRecordFields> {
  const start = parse(data.start || data.startTs);
  const end = parse(data.end || data.endTs);
  const lengthType = end - start >= DAY ? "allday" : "common";
  return {
    ...data,
    attendees: data.attendees ?? {},
    optionalAttendees: data.optionalAttendees ?? {},
    resources: data.resources ?? [],
    subscribers: data.subscribers ?? [],
    start,
    end,
    instanceStartTs: parse(data.instanceStartTs),
    presentationEnd: data.isAllDay ? end - DAY : end,
    // A preview stays in the row that its event is dragged from.
    type: (data.isPreview && data.previewOriginalType) || lengthType,
    ...makeTimeStamps(start),
  };
}

/**
 * An event of the calendar. What its fields hold is plain.
 * Whoever changes times makes a new record with `withTimes`: `set` leaves what follows from them.
 */
export class EventRecord extends ImmutableRecord<EventRecordFields>({
  id: null,
  externalId: null,
  sequence: null,
  name: "",
  conferenceUrl: "",
  description: "",
  descriptionHtml: "",
  location: "",
  locationHtml: "",
  layerId: null,
  availability: null,
  actions: {},
  attendees: {},
  optionalAttendees: {},
  totalAttendees: null,
  totalOptionalAttendees: null,
  notifications: [],
  resources: [],
  subscribers: [],
  instanceStartTs: 0,
  isAllDay: false,
  isDraft: false,
  isDragging: false,
  isPreview: false,
  isInterval: false,
  previewOriginalUuid: null,
  previewOriginalType: null,
  isInProgress: false,
  isRecurrence: false,
  participantsCanInvite: false,
  participantsCanEdit: false,
  canAdminAllResources: false,
  organizerLetToEditAnyMeeting: false,
  othersCanView: true,
  repetitionNeedsConfirmation: false,
  organizer: null,
  decision: null,
  repetition: null,
  type: "common",
  start: 0,
  end: 0,
  presentationEnd: 0,
  data: null,
  attributes: null,
  hovered: false,
  activated: false,
  ownerId: null,
  hidden: false,
  ...EMPTY_TIME_STAMPS,
}) {
  /** A record is its own copy. */
  constructor(data: EventData | EventRecord) {
    super(data instanceof EventRecord ? data : derive(data));
  }

  static from(data: EventData | EventRecord): EventRecord {
    return new EventRecord(data);
  }

  static makeUUID(...parts: ConstructorParameters<typeof EventUUID>): string {
    return new EventUUID(...parts).toString();
  }

  get uuid(): string {
    return EventRecord.makeUUID(this.id, this.layerId, this.instanceStartTs, this.ownerId);
  }

  get isSeries(): boolean {
    return this.repetition !== null;
  }

  /** Then "one day or the whole series?" has to be asked. */
  get isOneOfMany(): boolean {
    return this.isSeries || this.isRecurrence;
  }

  /** It waits for the user's answer. */
  get isWithoutDecision(): boolean {
    return Boolean(
      (this.actions.accept || this.actions.reject) && this.decision === Decision.UNDECIDED,
    );
  }
}

/** The event at other times, with all that follows from them. */
export const withTimes = (
  event: EventRecord,
  times: Pick<EventData, "start" | "end" | "instanceStartTs" | "isAllDay">,
): EventRecord => new EventRecord({ ...event.toObject(), ...times });
