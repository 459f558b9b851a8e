/*
 * Decides which day the timeline shows and loads who is busy on it. The day is the event's own
 * unless a paged one still holds; together with the guests it goes to useBusyTimes, which stores
 * each answer with its day and hands it out only while that day is shown.
 */
import { mapValues } from "es-toolkit";
import { useEffect, useState } from "react";
import { startOf, toDateText } from "../../core/dates/dates.ts";
import type { BusyInterval } from "../../core/rooms/schedules.ts";
import { useRequest } from "../../core/store/useRequest.ts";
import { groupTimelineIntervals, prepareTimelineIntervals } from "../../core/time/intervals.ts";
import { timelineActions } from "../../core/timeline/actions.ts";
import { useEventRequest } from "../fields/useEventRequest.ts";
import { useNewestAnswer } from "../helpers/useNewestAnswer.ts";

interface LoadedDay {
  day: number;
  /** By address. */
  intervals: Readonly<Record<string, readonly BusyInterval[]>>;
}

/** The shown day and who is busy then. Another time or other guests lead back to the event's day. */
export function useTimelineDay(form: string, emails: readonly string[]) {
  const time = useEventRequest(form);
  const eventDay = startOf(time.start, "day");
  // Joined into a string to be compared by value: a new array with the same addresses causes no
  // new request.
  const guests = emails.join("\n");
  const [paged, setPaged] = useState<{ day: number; guests: string; time: object } | null>(null);
  // A paged day is dropped by comparison, without an effect to reset it. The time is compared by
  // reference, so paging holds only while useEventRequest returns the same object.
  const day = paged?.guests === guests && paged.time === time ? paged.day : eventDay;
  return {
    ...useBusyTimes(day, guests, time.exceptEventId),
    day,
    eventDay,
    booking: time,
    showDay: (next: number) => setPaged({ day: next, guests, time }),
  };
}

type ExceptEventId = ReturnType<typeof useEventRequest>["exceptEventId"];

function useBusyTimes(day: number, guests: string, exceptEventId: ExceptEventId) {
  const request = useRequest(timelineActions.getAvailabilityIntervals);
  const [loaded, setLoaded] = useState<LoadedDay | null>(null);
  const { isLoading, waitFor } = useNewestAnswer();

  useEffect(() => {
    const emails = guests.split("\n");
    const question = { emails, date: toDateText(day), shape: "ids-only", exceptEventId } as const;
    return waitFor(request(question), (people) =>
      setLoaded({
        day,
        intervals: mapValues(prepareTimelineIntervals(people, day), (busy) =>
          groupTimelineIntervals(busy),
        ),
      }),
    );
  }, [request, waitFor, day, guests, exceptEventId]);

  // After a change of day the former answer is still in the state, and the comparison turns it
  // into null. When only the guests change, the former intervals stay until the new answer comes.
  return { isLoading, intervals: loaded?.day === day ? loaded.intervals : null };
}
