import type { Availability } from "../../../calendar/core/events/Availability.ts";
import type { Decision } from "../../../calendar/core/events/Decision.ts";
import type { EventExtraData, EventNotification } from "../../../calendar/core/events/EventData.ts";
import { OWN } from "./layers.ts";
import type { Series } from "./occurrences.ts";
import { nora } from "./people.ts";

/** By address. */
export type Answers = Record<string, Decision>;

/** An event, a series or a changed occurrence of one, as the server keeps it for everybody. */
export interface KeptEvent extends Series {
  id: number;
  /** A series and its changed occurrences have the same. */
  externalId: string;
  sequence: number;
  name: string;
  description: string;
  location: string;
  conferenceUrl: string;
  isAllDay: boolean;
  /** Of a changed occurrence: the start that its series gives it. */
  instanceStart: number | null;
  /** An address; events of feeds have none. */
  organizer: string | null;
  attendees: Answers;
  optionalAttendees: Answers;
  /** Their addresses. */
  rooms: string[];
  /** Calendars of the sample's owner that show it. */
  layerIds: number[];
  availability: Availability;
  notifications: EventNotification[];
  othersCanView: boolean;
  participantsCanInvite: boolean;
  participantsCanEdit: boolean;
  repetitionNeedsConfirmation: boolean;
  data: EventExtraData | null;
}

type Needed = Pick<KeptEvent, "id" | "name" | "start" | "end">;

/** What isn't given is as in a calendar that nobody has set up. */
export const makeEvent = (fields: Needed & Partial<KeptEvent>): KeptEvent => ({
  externalId: `event-${fields.id}@calendar.example`,
  sequence: 0,
  description: "",
  location: "",
  conferenceUrl: "",
  isAllDay: false,
  repetition: null,
  missing: [],
  instanceStart: null,
  organizer: nora.email,
  attendees: {},
  optionalAttendees: {},
  rooms: [],
  layerIds: [OWN],
  availability: "busy",
  notifications: [{ channel: "email", offset: fields.isAllDay ? "540m" : "-15m" }],
  othersCanView: true,
  participantsCanInvite: true,
  participantsCanEdit: false,
  repetitionNeedsConfirmation: false,
  data: null,
  ...fields,
});

/** An occurrence that is to live on apart from its series, which doesn't know of it yet. */
export const copyOccurrence = (
  series: KeptEvent,
  id: number,
  instanceStart: number,
): KeptEvent => ({
  ...structuredClone(series),
  id,
  repetition: null,
  missing: [],
  instanceStart,
  start: instanceStart,
  end: instanceStart + series.end - series.start,
});
