/*
 * Declares the timeline's actions and their data: two questions, answered by event briefs and by
 * members' intervals, and a plain flag for dragging.
 */
import type { EventId, EventMember, Room } from "../events/EventData.ts";
import type { MemberIntervals } from "../rooms/schedules.ts";
import { action, actions, payload, question } from "../store/actions.ts";

/** What is told of an event that takes somebody's time; no name when it is private. */
export interface EventBrief {
  id: number;
  name?: string;
  organizer?: EventMember | null;
  /**
   * Required, unlike the name and the organizer: an event without attendees carries an empty list.
   */
  attendees: EventMember[];
  resources: Room[];
}

/**
 * Asks about several people at once, but for a single day.
 */
export interface AvailabilityIntervalsRequest {
  emails: readonly string[];
  /** "YYYY-MM-DD" */
  date: string;
  shape: "ids-only";
  exceptEventId?: EventId | null | undefined;
}

export const timelineActions = {
  ...actions("Timeline", {
    getEventsInfo: question<{ eventIds: readonly number[]; forResource: boolean }, EventBrief[]>(),
    setIsDragging: payload<boolean>(),
  }),
  getAvailabilityIntervals: action(
    "Timeline/GET-AVAILABILITY-INTERVALS",
    question<AvailabilityIntervalsRequest, MemberIntervals[]>(),
  ),
};
