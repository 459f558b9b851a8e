/*
 * Draws one day of the agenda: the date, then the all-day events, then the others. It reads the
 * clock through selectors that give out only the finished text and flag, so a passing minute
 * doesn't redraw the day unless one of them changes.
 */
import { memo } from "react";
import { useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { getCurrentDate } from "../../core/clock/selectors.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import type { ScheduleDayProps } from "../../views/schedule/ScheduleDay.tsx";
import { formatDay } from "../formatDay.ts";
import styles from "./TouchScheduleDay.module.css";
import { TouchScheduleEvent } from "./TouchScheduleEvent.tsx";

/** A date with its events below it. Its height follows from their number alone. */
export const TouchScheduleDay = memo((props: ScheduleDayProps) => {
  const { start, isToday, commonEvents, allDayEvents, onEventClick } = props;
  const text = useSelector((state: CalendarState) => formatDay(start, getCurrentDate(state)));
  // Without a known date the comparison is with 0, and no day looks past. Today doesn't either, as
  // its start equals the current date.
  const isInPast = useSelector((state: CalendarState) => start < (getCurrentDate(state) ?? 0));
  // Keyed by the day's start as text. A day without an entry gives undefined and gets no holiday
  // style.
  const holiday = useSelector(({ holidays }: CalendarState) => holidays.get(String(start)));
  // Serves both lists. `start` goes along because an event over several days appears under each of
  // them, and the line must know which one it is in. The click handler is passed on unwrapped, so
  // the memoised lines see the same function each time.
  const drawEvent = (event: EventRecord) => (
    <TouchScheduleEvent key={event.uuid} event={event} dayStart={start} onClick={onEventClick} />
  );
  return (
    <div>
      <div
        className={classNames(
          styles.date,
          isInPast && styles.past,
          holiday?.isHoliday() && styles.holiday,
        )}
      >
        {isToday ? `${text}, ${Localizer.get("grid", "todayButton").toLowerCase()}` : text}
      </div>
      {allDayEvents.length > 0 && (
        <div className={classNames(styles.allDay, commonEvents.length > 0 && styles.ruled)}>
          {allDayEvents.map(drawEvent)}
        </div>
      )}
      {commonEvents.map(drawEvent)}
    </div>
  );
});
// The function inside `memo` has no name of its own, so React's tools would have none to show.
TouchScheduleDay.displayName = "TouchScheduleDay";
