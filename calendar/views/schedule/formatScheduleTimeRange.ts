/*
 * Words the time of an event for one day's row, so an event over several days reads differently on
 * each.
 */
import { format, startOf } from "../../core/dates/dates.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { Localizer } from "../../core/texts/Localizer.ts";

const getTime = (time: number) => format(time, "HH:mm");

/** When an event is, in the list of one of its days. */
export function formatScheduleTimeRange(
  { start, end, isAllDay }: Pick<EventRecord, "start" | "end" | "isAllDay">,
  day: number,
): string {
  // The day must be given by its first moment, as startOf gives it.
  const startedBefore = startOf(start, "day") < day;
  const endsAfter = startOf(end, "day") > day;
  if (isAllDay || (startedBefore && endsAfter)) {
    return Localizer.get("event", "allDay");
  }
  // Days in the middle are dealt with above, so the event starts on this day.
  if (endsAfter) {
    return Localizer.get("schedule", "timeFrom", { time: getTime(start) });
  }
  if (startedBefore) {
    return Localizer.get("schedule", "timeTo", { time: getTime(end) });
  }
  return Localizer.get("schedule", "timeRange", {
    startTime: getTime(start),
    endTime: getTime(end),
  });
}
