import { Map as ImmutableMap } from "immutable";
import { createSelector } from "reselect";
import type { CalendarState } from "../store/state.ts";
import {
  type DayBucket,
  getDayBucket,
  getWeekBucket,
  type TimeIndex,
  type WeekBucket,
} from "../time/TimeIndex.ts";
import { draftInRange, draftOnDay } from "./draftPlace.ts";
import type { EventType } from "./EventData.ts";
import type { EventRecord } from "./EventRecord.ts";
import { getOwnerKey } from "./getOwnerKey.ts";

type EventsPart = Pick<CalendarState, "events">;
type EventPart = Pick<CalendarState, "event">;
type DraftPart = Pick<CalendarState, "eventDraft">;

/** One for all that is empty, so that selectors see no change. */
const NO_EVENTS: TimeIndex<EventRecord> = ImmutableMap();

/** One person's events of one type; the user's own without a login. */
export const getOwnerIndex = (
  { events }: EventsPart,
  type: EventType,
  owner?: string | null,
): TimeIndex<EventRecord> => events.byTime.get(getOwnerKey(owner))?.get(type) ?? NO_EVENTS;

interface Buckets {
  /** By uuid. */
  day: DayBucket<EventRecord>;
  /** By day, then by uuid. */
  week: WeekBucket<EventRecord>;
}

const finders: {
  [Unit in keyof Buckets]: (index: TimeIndex<EventRecord>, time: number) => Buckets[Unit];
} = { day: getDayBucket, week: getWeekBucket };

/** The events of a day or a week stay the same object until one of them changes. */
export const makeGetEventsInBucket =
  <Unit extends keyof Buckets>(type: EventType, unit: Unit) =>
  (state: EventsPart, { timestamp }: { timestamp: number }) =>
  (owner?: string | null): Buckets[Unit] =>
    finders[unit](getOwnerIndex(state, type, owner), timestamp);

export const getLastUpdateTs = ({ events }: EventsPart) => events.lastUpdateTs;

/** The one that is selected in a grid. */
export const getActivatedEvent = createSelector(
  [({ events }: EventsPart) => events.byUuid],
  (byUuid) => byUuid.find(({ activated }) => activated),
);

/** The one whose preview is open. */
export const getActiveEventUuid = ({ event }: EventPart) => event.active;
export const getActiveEvent = ({ event, events }: EventPart & EventsPart) =>
  event.active === null ? undefined : events.byUuid.get(event.active);

/** The user's answer is on its way. */
export const isUpdatingDecision = ({ event }: EventPart, { uuid }: { uuid: string }): boolean =>
  uuid in event.isUpdatingDecision;

export const makeGetDraftOnDay = (type: EventType) => {
  const find = draftOnDay(type, "day");
  return ({ eventDraft }: DraftPart, { timestamp }: { timestamp: number }) =>
    find(eventDraft, timestamp);
};

export const makeGetDraftInRange = (type?: EventType) => {
  const find = draftInRange(type, "day");
  return ({ eventDraft }: DraftPart, { start, end }: { start: number; end: number }) =>
    find(eventDraft, start, end);
};

export const getDraftCanEdit = ({ eventDraft }: DraftPart) => Boolean(eventDraft?.actions.edit);
export const getDraftHasConferenceUrl = ({ eventDraft }: DraftPart) =>
  Boolean(eventDraft?.conferenceUrl);
